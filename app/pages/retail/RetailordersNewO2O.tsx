import { type Check, pledgeField, useParams } from '../../ComponentLibrary';
import * as checks from './sale/checks';
import * as fields from './sale/fields';
import { handedOver } from './sale/handOver';
import { mallOrder, priced, servedField, wholeOrderChecks } from './sale/outbound';
import type { ReviewParams } from './sale/review';
import { SaleScreen } from './sale/SaleScreen';
import type { RetailSale } from './sale/sale';

const form = [
  servedField,
  handedOver(({ skuOrderId }) => ({ skuOrderId })),
  ...fields.customerFields,
  ...fields.delivery({ free: true }),
  ...fields.profile,
  ...fields.tradeInFields,
  ...fields.rest(),
  pledgeField<RetailSale>(),
];

const complete: Check<RetailSale>[] = [
  ...wholeOrderChecks,
  ...checks.user,
  [({ gender }) => !gender, '请选择性别'],
  checks.source,
  checks.labelCheck,
  checks.town,
  checks.street,
  ...checks.way,
  ...checks.tradeInChecks,
  ...checks.reach,
  priced,
];

/** What was bought in the maker's mall leaves the dealer's stock. */
export default function RetailordersNewO2O() {
  const params = useParams<ReviewParams>();
  return (
    <SaleScreen
      title="审核出库"
      form="o2o"
      load={() => mallOrder(params)}
      fields={form}
      checks={complete}
    />
  );
}
