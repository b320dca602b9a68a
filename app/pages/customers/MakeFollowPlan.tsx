import { following } from './contacts/kinds';
import { PlanForm } from './contacts/PlanForm';

/** Plans talks about an opportunity. */
export default function MakeFollowPlan() {
  return <PlanForm kind={following} />;
}
