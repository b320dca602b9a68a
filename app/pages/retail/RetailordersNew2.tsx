import { usualLabels } from '../../business/order/endUser';
import { useKnownUser } from '../../business/order/knownUser';
import { type Check, FormScreen, Totals, useParams } from '../../ComponentLibrary';
import { isOne } from '../../core/CommonUtils';
import * as checks from './sale/checks';
import { begin, type EntryParams, sourceFor } from './sale/entry';
import * as fields from './sale/fields';
import { pickFor } from './sale/pick';
import { type Sale, totalsOf } from './sale/sale';
import { question, type Sold, sendSale, unsent, useAfterSale } from './sale/send';

const pick = pickFor(({ store }) => ({
  storeCode: store?.key ?? '',
  promptText: 'T批次不可零售，此处不查T批次库存',
  isLingshouluru: true,
}));

const form = [
  ...fields.seller,
  fields.goods(pick, [
    ...checks.tradeIn,
    checks.store,
    ...checks.customer,
    checks.street,
    checks.elsewhere,
    checks.method,
  ]),
  fields.coupons,
  ...fields.customer,
  ...fields.delivery({ chooses: true, arrives: true, displays: true }),
  ...fields.profile,
  ...fields.tradeIn,
  ...fields.invoicing,
  ...fields.rest,
];

const complete = (community: boolean): Check<Sale>[] => [
  checks.store,
  ...checks.goods,
  ...checks.customer,
  checks.gender,
  [({ source }) => !source && !community, '请选择用户来源'],
  checks.labels,
  checks.town,
  checks.street,
  ...checks.delivery,
  ...checks.tradeIn,
];

interface Props {
  sale: Sale;
  set: (changes: Partial<Sale>) => unknown;
}

/** Fills in whoever the store knows by the number. */
function KnownCustomer({ sale, set }: Props) {
  const source = sourceFor(useParams<EntryParams>());
  useKnownUser(sale, `${sale.store?.key ?? ''}`, set, {
    ...{ usual: { source, labels: usualLabels }, home: true },
  });
  return null;
}

/** What a store sells to somebody who stands in it. */
export default function RetailordersNew2() {
  const params = useParams<EntryParams>();
  return (
    <FormScreen<Sale, Sold>
      title="零售录入"
      load={() => begin(params)}
      fields={form}
      checks={complete(isOne(params.isCommunity))}
      summary={sale => {
        const { quantity, amount } = totalsOf(sale);
        return <Totals quantity={quantity} amount={amount} />;
      }}
      second={{
        label: '暂存',
        checks: [checks.store, checks.anything],
        send: sale => sendSale(sale, 'entry', 'draft'),
        refusal: '暂存失败',
        done: '暂存成功',
      }}
      confirm={question}
      send={sale => sendSale(sale, 'entry')}
      refusal="提交失败"
      afterwards={useAfterSale()}
      lookAt={{ name: '销售订单查询', route: 'Salesorder' }}
      leaving={{ ...unsent, when: ({ lines, phone, contact }) => lines.length || phone || contact }}
    >
      {(sale, set) => <KnownCustomer sale={sale} set={set} />}
    </FormScreen>
  );
}
