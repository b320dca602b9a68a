import { useParams } from '../../ComponentLibrary';
import * as checks from './sale/checks';
import * as fields from './sale/fields';
import { handOverField } from './sale/handOver';
import { pickFor } from './sale/pick';
import { defaultLabels, loadEndUserOrder, type ReviewParams } from './sale/review';
import { SaleScreen } from './sale/SaleScreen';

const pickGoods = pickFor((_, replacedLine) => ({
  type: replacedLine && !replacedLine.stock ? replacedLine.ordered?.model : undefined,
}));

const formFields = [
  { ...fields.storeField, disabled: () => true },
  fields.kindField,
  fields.goodsFields(pickGoods, [checks.storeCheck]),
  handOverField(),
  ...fields.customerFields,
  ...fields.deliveryFields({ handlesDisplays: true }),
  ...fields.labelField,
  ...fields.tradeInFields,
  ...fields.orderFields(),
  fields.sharedPledgeField,
];

const submitChecks = [
  checks.storeCheck,
  checks.stockCheck,
  ...checks.goodsChecks,
  ...checks.customerChecks,
  checks.genderCheck,
  ...checks.deliveryChecks,
];

/** Reviews an order that an end user entered. The dealer sends the goods, or asks an agent to. */
export default function RetailordersNewTamsel() {
  const params = useParams<ReviewParams>();
  return (
    <SaleScreen
      title="零售订单编辑审核"
      form="tamsel"
      load={() => loadEndUserOrder(params)}
      customerLookup={sale => ({ defaults: { labels: defaultLabels(sale) } })}
      fields={formFields}
      checks={submitChecks}
    />
  );
}
