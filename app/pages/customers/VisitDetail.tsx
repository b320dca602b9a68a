import { ContactHistory } from './contacts/ContactHistory';
import { returnVisit } from './contacts/kinds';

/** All plans and talks about a purchase. */
export default function VisitDetail() {
  return <ContactHistory kind={returnVisit} />;
}
