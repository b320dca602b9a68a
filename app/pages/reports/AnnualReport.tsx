import { WebPage } from '../../ComponentLibrary';
import { annualPage } from './annualPage';

/** The year of whoever is signed in. */
export default () => <WebPage title="年度报告" url={annualPage('annualReport')} />;
