import { History } from './contacts/History';
import { following } from './contacts/kinds';

/** What was planned and said about an opportunity. */
export default function FollowDetail() {
  return <History kind={following} />;
}
