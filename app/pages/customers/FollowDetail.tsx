import { ContactHistory } from './contacts/ContactHistory';
import { followUp } from './contacts/kinds';

/** All plans and talks about an opportunity. */
export default function FollowDetail() {
  return <ContactHistory kind={followUp} />;
}
