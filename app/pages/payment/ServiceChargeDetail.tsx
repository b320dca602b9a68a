import { FeeDocument } from './FeeDocument';

/** What the delivery of orders cost, or costs. */
export default function ServiceChargeDetail() {
  return <FeeDocument />;
}
