import { returnVisit } from './contacts/kinds';
import { PlanForm } from './contacts/PlanForm';

/** Form to plan talks about a purchase. */
export default function MakeVisitPlan() {
  return <PlanForm kind={returnVisit} />;
}
