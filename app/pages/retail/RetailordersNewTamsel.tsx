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
  { ...fields.storeField, disabled: () => true },
  fields.kind,
  fields.goodsFields(pick, [checks.storeCheck]),
  handedOver(),
  ...fields.customerFields,
  ...fields.delivery({ displays: true }),
  ...fields.labelField,
  ...fields.tradeInFields,
  ...fields.rest(),
  fields.pledge,
];

const complete = [
  checks.storeCheck,
  checks.stockChecks,
  ...checks.goodsChecks,
  ...checks.customerChecks,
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
