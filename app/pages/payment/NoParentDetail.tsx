import { FeeDocument } from './FeeDocument';

/** The document from which a later one was made. */
export default function NoParentDetail() {
  return <FeeDocument isSource />;
}
