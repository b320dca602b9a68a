import { usualLabels, usualSource } from '../../business/order/endUser';
import { type Check, useParams } from '../../ComponentLibrary';
import { isOne } from '../../core/CommonUtils';
import * as checks from './sale/checks';
import { type EntryParams, loadRetailSale, sourceFor } from './sale/entry';
import * as fields from './sale/fields';
import { pickFor } from './sale/pick';
import { SaleScreen } from './sale/SaleScreen';
import type { RetailSale } from './sale/sale';
import { sendSale, useAfterSale } from './sale/send';

const pickGoods = pickFor(({ store }) => ({
  storeCode: store?.key ?? '',
  promptText: 'T批次不可零售，此处不查T批次库存',
  isLingshouluru: true,
}));

const formFields = [
  fields.storeField,
  fields.kindField,
  fields.goodsFields(pickGoods, [
    ...checks.tradeInChecks,
    checks.storeCheck,
    ...checks.customerChecks,
    checks.streetCheck,
    checks.regionCheck,
    checks.methodCheck,
  ]),
  fields.couponField,
  ...fields.customerFields,
  fields.recognition,
  ...fields.deliveryFields({ showsArrival: true, handlesDisplays: true }),
  ...fields.profileFields,
  ...fields.tradeInFields,
  ...fields.orderFields(fields.invoicingFields),
  fields.sharedPledgeField,
];

const submitChecks = (isCommunity: boolean): Check<RetailSale>[] => [
  checks.storeCheck,
  ...checks.goodsChecks,
  ...checks.customerChecks,
  checks.genderCheck,
  ...(isCommunity ? [] : [checks.sourceCheck]),
  ...checks.deliveryChecks,
];

/** Enters a sale to a customer in the store. */
export default function RetailordersNew2() {
  const params = useParams<EntryParams>();
  return (
    <SaleScreen
      title="零售录入"
      form="entry"
      load={() => loadRetailSale(params)}
      customerLookup={() => ({
        defaults: { source: usualSource, labels: usualLabels },
        newUserDefaults: { source: sourceFor(params) },
      })}
      fields={formFields}
      checks={submitChecks(isOne(params.isCommunity))}
      secondButton={{
        label: '暂存',
        checks: [checks.storeCheck, checks.anyGoodsCheck],
        send: sale => sendSale(sale, 'entry', 'draft'),
        refusalTitle: '暂存失败',
        afterwards: useAfterSale('暂存成功'),
      }}
    />
  );
}
