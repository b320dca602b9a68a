import { visiting } from './contacts/kinds';
import { PlanForm } from './contacts/PlanForm';

/** Plans talks about a purchase. */
export default function MakeVisitPlan() {
  return <PlanForm kind={visiting} />;
}
