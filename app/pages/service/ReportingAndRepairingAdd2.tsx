import { type ReportParams, useParams } from '../../ComponentLibrary';
import { ReportForm } from './report/ReportForm';

/** Has several products of one end user installed or repaired. */
export default function ReportingAndRepairingAdd2() {
  return <ReportForm several params={useParams<ReportParams>()} />;
}
