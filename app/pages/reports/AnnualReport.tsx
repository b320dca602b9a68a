import { WebPage } from '../../ComponentLibrary';
import { annualPage } from './annualPage';

/** The annual report of the signed-in user. */
export default () => <WebPage title="年度报告" url={annualPage('annualReport')} />;
