import { usualLabels, usualSource } from '../../business/order/endUser';
import { type Check, useParams } from '../../ComponentLibrary';
import { isOne } from '../../core/CommonUtils';
import * as checks from './sale/checks';
import { beginSale, type EntryParams, sourceFor } from './sale/entry';
import * as fields from './sale/fields';
import { pickFor } from './sale/pick';
import { SaleScreen } from './sale/SaleScreen';
import type { RetailSale } from './sale/sale';
import { sendSale, useAfterSale } from './sale/send';

const pick = pickFor(({ store }) => ({
  storeCode: store?.key ?? '',
  promptText: 'T批次不可零售，此处不查T批次库存',
  isLingshouluru: true,
}));

const form = [
  fields.storeField,
  fields.kind,
  fields.goodsFields(pick, [
    ...checks.tradeInChecks,
    checks.storeCheck,
    ...checks.customerChecks,
    checks.street,
    checks.elsewhere,
    checks.method,
  ]),
  fields.coupons,
  ...fields.customerFields,
  fields.pasted,
  ...fields.delivery({ arrives: true, displays: true }),
  ...fields.profile,
  ...fields.tradeInFields,
  ...fields.rest(fields.invoicing),
  fields.pledge,
];

const complete = (community: boolean): Check<RetailSale>[] => [
  checks.storeCheck,
  ...checks.goodsChecks,
  ...checks.customerChecks,
  checks.gender,
  ...(community ? [] : [checks.source]),
  ...checks.destination,
];

/** What a store sells to somebody who stands in it. */
export default function RetailordersNew2() {
  const params = useParams<EntryParams>();
  return (
    <SaleScreen
      title="零售录入"
      form="entry"
      load={() => beginSale(params)}
      known={() => ({
        usual: { source: usualSource, labels: usualLabels },
        stranger: { source: sourceFor(params) },
      })}
      fields={form}
      checks={complete(isOne(params.isCommunity))}
      secondButton={{
        label: '暂存',
        checks: [checks.storeCheck, checks.anything],
        send: sale => sendSale(sale, 'entry', 'draft'),
        refusalTitle: '暂存失败',
        afterwards: useAfterSale('暂存成功'),
      }}
    />
  );
}
