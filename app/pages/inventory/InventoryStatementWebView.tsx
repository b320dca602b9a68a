import { SealingPage, useParams } from '../../ComponentLibrary';

/** The page on which a stock statement is sealed. */
export default () => <SealingPage url={useParams<'InventoryStatementWebView'>().url} />;
