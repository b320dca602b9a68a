import { WebPage } from '../../ComponentLibrary';
import { annualPage } from './annualPage';

/** The annual report of a dealer's specialty stores. */
export default () => <WebPage title="澜岳专卖店年度报告" url={annualPage('reportOfAnnual')} />;
