import { followUp } from './contacts/kinds';
import { PlanForm } from './contacts/PlanForm';

/** Form to plan talks about an opportunity. */
export default function MakeFollowPlan() {
  return <PlanForm kind={followUp} />;
}
