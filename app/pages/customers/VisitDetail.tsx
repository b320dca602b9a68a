import { History } from './contacts/History';
import { visiting } from './contacts/kinds';

/** What was planned and said about a purchase. */
export default function VisitDetail() {
  return <History kind={visiting} />;
}
