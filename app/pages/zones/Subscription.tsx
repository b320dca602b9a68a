import { MainApiClient as api, ask, raw } from '../../api';
import type { Id } from '../../api/records/common';
import { activitySuppliers } from '../../business/order/activity';
import { combinationFault } from '../../business/order/combination';
import {
  CostlyForm,
  type Field,
  FormScreen,
  NavigationService,
  ShownError,
  useParams,
} from '../../ComponentLibrary';
import { whileBusy } from '../../core/kit/whileBusy';
import { CombinationProducts } from './CombinationProducts';
import {
  claimOnce,
  type Deposit,
  type DepositClaim,
  depositLines,
  depositSums,
  displayedLines,
  kindOf,
  payDeposit,
  quantitiesById,
  saveDeposit,
  withQuantities,
} from './deposit/deposit';
import { depositFields, depositSummary, goodsField } from './deposit/fields';

/** Data of the activity from the page that opened this one. */
interface Activity {
  activityName?: string;
  discountTypeName?: string;
  endDateDesc?: string;
  orgName?: string;
  isFenXiao?: string;
  /** Deselects the products once they are claimed. */
  onOrdered?: () => void;
}

export interface Params {
  /** Ids of the activity's products, and their quantities, separated by commas. */
  prdId: string | Id;
  buyNum: string | number;
  /** The activity, or the params of the product's page, which contain it in `propsInfo`. */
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
  /** The products are already claimed, with the id `payId`. Only the deposit has to be paid. */
  flag?: boolean;
  payId?: Id;
}

const packageTypes = ['套购', '跨品类套购', '组合购'];

const activityIn = ({ params = {} }: Partial<Params>): Activity =>
  (packageTypes.includes(params.discountTypeName ?? '') ? params : params.propsInfo) ?? {};

async function load(routeParams: Partial<Params>): Promise<Deposit> {
  const { prdId = '', buyNum = '', params, flag } = routeParams;
  const activity = activityIn(routeParams);
  const [list, orgDict] = await Promise.all([
    ask(api.marketActivity_settlementSimplend_POST, { prdIds: `${prdId}`, buyNums: `${buyNum}` }),
    // For an existing claim, the supplier is already chosen.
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

const goodsFields = (readOnly?: boolean): Field<Deposit>[] => [
  {
    kind: 'block',
    key: 'lines',
    draw: (deposit, set) => (
      <CombinationProducts
        lines={displayedLines(deposit)}
        quantities={quantitiesById(deposit.lines)}
        onChange={
          readOnly
            ? undefined
            : quantities => set({ lines: withQuantities(deposit.lines, quantities) })
        }
      />
    ),
    shown: deposit => kindOf(deposit) === 'combination',
  },
  { ...goodsField, shown: deposit => kindOf(deposit) !== 'combination' },
  {
    kind: 'quantity',
    key: 'sets',
    label: '购买套数',
    min: 1,
    max: 100,
    disabled: () => readOnly,
    shown: deposit => kindOf(deposit) === 'package',
    fills: ({ lines, sets }) => ({ lines: depositLines(lines, sets) }),
  },
];

/** Route params for going back from the result to the previous page. */
const returnParams = ({ params = {} }: Partial<Params>) => ({
  activityProductId: params.activityProductId,
  productId: params.productId,
  orgId: params.orgId,
  orgCode: params.orgCode,
  activityId: params.activityId,
  pause: params.pause,
  agentKdvCode: params.agentKdvCode,
});

/** Pays the deposit of an existing claim. */
async function payClaim(id: Id, { lines }: Deposit) {
  const answer = await whileBusy(ask(api.marketActivity_payInfond_POST, { id }, raw));
  if (Number(answer?.code ?? -1) !== 0) throw new ShownError(answer?.msg || '认购失败');
  if (depositSums(lines).amount) return payDeposit(answer.payInfo);
  return NavigationService.replace('CommitSuccess');
}

/** Form to secure products with a deposit, or to pay the deposit of an existing claim. */
export default function Subscription() {
  const routeParams = useParams<Params>();
  const { flag, payId = '' } = routeParams;
  const { onOrdered } = activityIn(routeParams);
  const form = {
    title: '认购',
    load: () => load(routeParams),
    fields: depositFields({
      readOnly: flag,
      hidesFreeAgreement: true,
      goods: goodsFields(flag),
      follow: async ({ supplier }) => ({ ...(await load(routeParams)), supplier }),
    }),
    summary: (deposit: Deposit) => depositSummary([deposit]),
    sendLabel: '确认认购',
  };
  if (flag) return <FormScreen<Deposit> {...form} next={deposit => payClaim(payId, deposit)} />;
  return (
    <CostlyForm<Deposit, DepositClaim>
      {...form}
      checks={[
        [
          deposit =>
            kindOf(deposit) === 'combination' &&
            combinationFault(deposit.lines, ({ buyQty }) => buyQty),
          '',
        ],
      ]}
      send={deposit => claimOnce(saveDeposit(deposit), onOrdered)}
      afterwards={({ orderCode, id, payInfo }, { lines }) => {
        if (depositSums(lines).amount) return payDeposit(payInfo);
        return NavigationService.replace('CommitResult', {
          orderCode,
          transferOrderId: id,
          isActive: true,
          routeStr: 'Activity',
          routeParams: returnParams(routeParams),
        });
      }}
      lookAt={{ name: '认购结果', route: 'MyRushPurchase' }}
    />
  );
}
