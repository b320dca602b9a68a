import { type Check, pledgeField, useParams } from '../../ComponentLibrary';
import * as checks from './sale/checks';
import * as fields from './sale/fields';
import { handedOver } from './sale/handOver';
import { mallOrder, priced, served, whole } from './sale/outbound';
import type { ReviewParams } from './sale/review';
import { SaleScreen } from './sale/SaleScreen';
import type { Sale } from './sale/sale';

const form = [
  served,
  handedOver(({ skuOrderId }) => ({ skuOrderId })),
  ...fields.customer,
  ...fields.delivery({ free: true }),
  ...fields.profile,
  ...fields.tradeIn,
  ...fields.rest(),
  pledgeField<Sale>(),
];

const complete: Check<Sale>[] = [
  ...whole,
  ...checks.user,
  [({ gender }) => !gender, '请选择性别'],
  checks.source,
  checks.labels,
  checks.town,
  checks.street,
  ...checks.way,
  ...checks.tradeIn,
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
