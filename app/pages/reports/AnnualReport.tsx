import { WebPage } from '../../ComponentLibrary';
import { annualPage } from './annualPage';

/** The signed-in user's report on the year. */
export default () => <WebPage title="年度报告" url={annualPage('annualReport')} />;
