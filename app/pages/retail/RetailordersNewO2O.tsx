import { type Check, pledgeField, useParams } from '../../ComponentLibrary';
import * as checks from './sale/checks';
import * as fields from './sale/fields';
import { handOverField } from './sale/handOver';
import { loadMallOrder, loadMissingPrice, outboundField, wholeOrderChecks } from './sale/outbound';
import type { ReviewParams } from './sale/review';
import { SaleScreen } from './sale/SaleScreen';
import type { RetailSale } from './sale/sale';

const formFields = [
  outboundField,
  handOverField(({ skuOrderId }) => ({ skuOrderId })),
  ...fields.customerFields,
  ...fields.deliveryFields({ isUnrestricted: true }),
  ...fields.profileFields,
  ...fields.tradeInFields,
  ...fields.orderFields(),
  pledgeField<RetailSale>(),
];

const submitChecks: Check<RetailSale>[] = [
  ...wholeOrderChecks,
  ...checks.userChecks,
  [({ gender }) => !gender, '请选择性别'],
  checks.sourceCheck,
  checks.labelCheck,
  checks.townCheck,
  checks.streetCheck,
  ...checks.methodChecks,
  ...checks.tradeInChecks,
  ...checks.areaChecks,
  loadMissingPrice,
];

/** Reviews an order from the maker's mall, and sends it from the dealer's stock. */
export default function RetailordersNewO2O() {
  const params = useParams<ReviewParams>();
  return (
    <SaleScreen
      title="审核出库"
      form="o2o"
      load={() => loadMallOrder(params)}
      fields={formFields}
      checks={submitChecks}
    />
  );
}
