import { FeeDocument } from './FeeDocument';

/** A document about the delivery fees of some orders. */
export default function ServiceChargeDetail() {
  return <FeeDocument />;
}
