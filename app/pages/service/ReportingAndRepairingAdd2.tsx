import { type ReportParams, useParams } from '../../ComponentLibrary';
import { ReportForm } from './report/ReportForm';

/** Form to request the installation or repair of several products in a customer's home. */
export default function ReportingAndRepairingAdd2() {
  return <ReportForm several params={useParams<ReportParams>()} />;
}
