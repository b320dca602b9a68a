import { labelsField, pledgeField, sourceField, useParams } from '../../ComponentLibrary';
import * as checks from './sale/checks';
import * as fields from './sale/fields';
import { handOverField } from './sale/handOver';
import { loadGuideOrder, outboundField, strangerDefaults, wholeOrderChecks } from './sale/outbound';
import type { ReviewParams } from './sale/review';
import { SaleScreen } from './sale/SaleScreen';
import type { RetailSale } from './sale/sale';

const formFields = [
  outboundField,
  handOverField(),
  ...fields.optional(fields.customerFields, 'gender'),
  ...fields.deliveryFields(),
  sourceField({ section: '用户信息' }),
  labelsField(),
  ...fields.orderFields(),
  pledgeField<RetailSale>(),
];

const submitChecks = [
  ...wholeOrderChecks,
  ...checks.userChecks,
  checks.townCheck,
  checks.streetCheck,
  ...checks.methodChecks,
  ...checks.areaChecks,
];

/** Reviews a sale that a shop guide has reported, and sends it from the dealer's stock. */
export default function RetailordersNewPeldrin() {
  const params = useParams<ReviewParams>();
  return (
    <SaleScreen
      title="导购提报审核"
      form="peldrin"
      load={() => loadGuideOrder(params)}
      customerLookup={sale => ({
        defaults: { source: undefined, labels: [] },
        newUserDefaults: strangerDefaults(sale),
      })}
      fields={formFields}
      checks={submitChecks}
    />
  );
}
