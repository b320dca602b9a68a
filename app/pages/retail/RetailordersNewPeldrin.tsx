import { labelsField, pledgeField, sourceField, useParams } from '../../ComponentLibrary';
import * as checks from './sale/checks';
import * as fields from './sale/fields';
import { handedOver } from './sale/handOver';
import { guidesOrder, servedField, unknownTo, wholeOrderChecks } from './sale/outbound';
import type { ReviewParams } from './sale/review';
import { SaleScreen } from './sale/SaleScreen';
import type { RetailSale } from './sale/sale';

const form = [
  servedField,
  handedOver(),
  ...fields.optional(fields.customerFields, 'gender'),
  ...fields.delivery(),
  sourceField({ section: '用户信息' }),
  labelsField(),
  ...fields.rest(),
  pledgeField<RetailSale>(),
];

const complete = [
  ...wholeOrderChecks,
  ...checks.user,
  checks.town,
  checks.street,
  ...checks.way,
  ...checks.reach,
];

/** What a guide has sold on the shop floor leaves the dealer's stock. */
export default function RetailordersNewPeldrin() {
  const params = useParams<ReviewParams>();
  return (
    <SaleScreen
      title="导购提报审核"
      form="peldrin"
      load={() => guidesOrder(params)}
      known={sale => ({ usual: { source: undefined, labels: [] }, stranger: unknownTo(sale) })}
      fields={form}
      checks={complete}
    />
  );
}
