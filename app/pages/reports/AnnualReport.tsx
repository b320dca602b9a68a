import { WebPage } from '../../ComponentLibrary';
import { annualPage } from './annualPage';

export default () => <WebPage title="年度报告" url={annualPage('annualReport')} />;
