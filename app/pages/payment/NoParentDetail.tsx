import { FeeDocument } from './FeeDocument';

/** The original document of a later one. */
export default function NoParentDetail() {
  return <FeeDocument isSource />;
}
