import { FeeDocument } from './FeeDocument';

/** The first fee document of a delivery, for which a later document charges more. */
export default function NoParentDetail() {
  return <FeeDocument isSource />;
}
