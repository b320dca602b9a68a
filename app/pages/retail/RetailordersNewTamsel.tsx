import { useParams } from '../../ComponentLibrary';
import * as checks from './sale/checks';
import * as fields from './sale/fields';
import { handedOver } from './sale/handOver';
import { pickFor } from './sale/pick';
import { consumersOrder, labelsFor, type ReviewParams } from './sale/review';
import { SaleScreen } from './sale/SaleScreen';

const pick = pickFor((_, instead) => ({
  type: instead && !instead.stock ? instead.ordered?.model : undefined,
}));

const form = [
  { ...fields.store, disabled: () => true },
  fields.kind,
  fields.goods(pick, [checks.store]),
  handedOver(),
  ...fields.customer,
  ...fields.delivery({ displays: true }),
  ...fields.labels,
  ...fields.tradeIn,
  ...fields.rest(),
  fields.pledge,
];

const complete = [
  checks.store,
  checks.waiting,
  ...checks.goods,
  ...checks.customer,
  checks.gender,
  ...checks.destination,
];

/** What a consumer ordered by himself gets its stock from the dealer, or from the dealer's agent. */
export default function RetailordersNewTamsel() {
  const params = useParams<ReviewParams>();
  return (
    <SaleScreen
      title="零售订单编辑审核"
      form="tamsel"
      load={() => consumersOrder(params)}
      known={sale => ({ usual: { labels: labelsFor(sale) } })}
      fields={form}
      checks={complete}
    />
  );
}
