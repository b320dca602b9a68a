import { SealingPage, useParams } from '../../ComponentLibrary';

/** Where a stock statement is sealed. */
export default () => <SealingPage url={useParams<'InventoryStatementWebView'>().url} />;
