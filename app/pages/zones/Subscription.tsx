import { MainApiClient as api, ask, raw } from '../../api';
import type { Id } from '../../api/records/common';
import { activitySuppliers } from '../../business/order/activity';
import { combinationFault } from '../../business/order/combination';
import {
  type Field,
  FormScreen,
  NavigationService,
  ShownError,
  useParams,
} from '../../ComponentLibrary';
import {
  amountsIn,
  type Deposit,
  depositLines,
  depositOf,
  kindIn,
  payDeposit,
  type Saved,
  saveDeposit,
  shownLines,
  withAmounts,
} from './deposit/deposit';
import { depositFields, depositTotals, goodsField } from './deposit/fields';
import { Members } from './Members';

/** What the page that opened this one knows of the activity. */
interface Activity {
  activityName?: string;
  discountTypeName?: string;
  endDateDesc?: string;
  orgName?: string;
  isFenXiao?: string;
}

export interface Params {
  /** The activity's products, and how many of each. */
  prdId: string | Id;
  buyNum: string | number;
  /** The activity, or the params of the product's page, which hold it in `propsInfo`. */
  params: Activity & {
    activityId?: Id;
    propsInfo?: Activity;
    activityProductId?: Id;
    productId?: Id;
    orgId?: Id;
    orgCode?: string;
    pause?: string;
    agentKdvCode?: string;
  };
  /** It was claimed before, and its deposit is still to be paid: under `payId`. */
  flag?: boolean;
  payId?: Id;
}

const together = ['套购', '跨品类套购', '组合购'];

const activityIn = ({ params = {} }: Partial<Params>): Activity =>
  (together.includes(params.discountTypeName ?? '') ? params : params.propsInfo) ?? {};

async function load(given: Partial<Params>): Promise<Deposit> {
  const { prdId = '', buyNum = '', params, flag } = given;
  const activity = activityIn(given);
  const [list, orgDict] = await Promise.all([
    ask(api.marketActivity_settlementSimplend_POST, { prdIds: `${prdId}`, buyNums: `${buyNum}` }),
    // The supplier was chosen when it was claimed.
    flag ? undefined : ask(api.marketActivity_querySuppliernd_GET, { actId: params?.activityId }),
  ]);
  const suppliers = activitySuppliers(orgDict);
  const lines = (list ?? []).map(line => ({ ...line, buyQty: Number(line.buyQty) || 0 }));
  const [first] = lines;
  return {
    id: params?.activityId,
    name: activity.activityName,
    until: activity.endDateDesc,
    discount: activity.discountTypeName,
    isFenXiao: activity.isFenXiao,
    suppliers,
    agreed: false,
    lines,
    supplier: flag ? { key: '', name: activity.orgName ?? '' } : suppliers[0],
    sets: (first && first.buyQty / (Number(first.packageNum) || 1)) || 1,
  };
}

const goodsFields = (fixed?: boolean): Field<Deposit>[] => [
  {
    kind: 'block',
    key: 'lines',
    draw: (deposit, set) => (
      <Members
        lines={shownLines(deposit)}
        amounts={amountsIn(deposit.lines)}
        onChange={
          fixed ? undefined : amounts => set({ lines: withAmounts(deposit.lines, amounts) })
        }
      />
    ),
    shown: deposit => kindIn(deposit) === 'combination',
  },
  { ...goodsField, shown: deposit => kindIn(deposit) !== 'combination' },
  {
    kind: 'quantity',
    key: 'sets',
    label: '购买套数',
    min: 1,
    max: 100,
    disabled: () => fixed,
    shown: deposit => kindIn(deposit) === 'package',
    fills: ({ lines, sets }) => ({ lines: depositLines(lines, sets) }),
  },
];

/** What the page before needs when the result leads back to it. */
const backTo = ({ params = {} }: Partial<Params>) => ({
  activityProductId: params.activityProductId,
  productId: params.productId,
  orgId: params.orgId,
  orgCode: params.orgCode,
  activityId: params.activityId,
  pause: params.pause,
  agentKdvCode: params.agentKdvCode,
});

/** Pays the deposit of what was claimed before. */
async function payAgain(id: Id, { lines }: Deposit) {
  const answer = await ask(api.marketActivity_payInfond_POST, { id }, raw);
  if (Number(answer?.code ?? -1) !== 0) throw new ShownError(answer?.msg || '认购失败');
  if (depositOf(lines).amount) return payDeposit(answer.payInfo);
  return NavigationService.replace('CommitSuccess');
}

/** Secures products of an activity with a deposit, or pays the deposit of what was claimed before. */
export default function Subscription() {
  const given = useParams<Params>();
  const { flag, payId = '' } = given;
  const form = {
    title: '认购',
    load: () => load(given),
    fields: depositFields({
      fixed: flag,
      freely: true,
      goods: goodsFields(flag),
      follow: async ({ supplier }) => ({ ...(await load(given)), supplier }),
    }),
    summary: (deposit: Deposit) => depositTotals([deposit]),
    sendLabel: '确认认购',
  };
  if (flag) return <FormScreen<Deposit> {...form} next={deposit => payAgain(payId, deposit)} />;
  return (
    <FormScreen<Deposit, Saved>
      {...form}
      checks={[
        [
          deposit =>
            kindIn(deposit) === 'combination' &&
            combinationFault(deposit.lines, ({ buyQty }) => buyQty),
          '',
        ],
      ]}
      send={saveDeposit}
      afterwards={({ orderCode, id, payInfo }, { lines }) => {
        if (depositOf(lines).amount) return payDeposit(payInfo);
        return NavigationService.replace('CommitResult', {
          orderCode,
          transferOrderId: id,
          isActive: true,
          routeStr: 'Activity',
          routeParams: backTo(given),
        });
      }}
      lookAt={{ name: '认购结果', route: 'MyRushPurchase' }}
    />
  );
}
