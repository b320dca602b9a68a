import { MainApiClient as api, ask, raw } from '../../api';
import { AccountCard } from '../../business/order/AccountCard';
import { moneyNotes } from '../../business/order/activity';
import {
  fromMaker,
  labelTexts,
  makerChoices,
  makerFields,
  readPlacedOrder,
  rebateField,
} from '../../business/order/maker';
import { makerChecks } from '../../business/order/makerChecks';
import { createOrder } from '../../business/order/order';
import type { LineLook } from '../../business/order/spec';
import { dayOf, joined, OrderForm, useParams } from '../../ComponentLibrary';
import {
  loadSnapUp,
  loadSnapUpMethods,
  type Params,
  reloadGoods,
  type SnapUpOrder,
} from './activity/fromMaker';
import {
  type ActivityGoodsLine,
  activityLineLook,
  feeItems,
  mustBeCombination,
  rebate,
} from './activity/lines';
import { PackageCount } from './activity/PackageCount';

function lookOf(line: ActivityGoodsLine, order: SnapUpOrder): LineLook {
  const { activity } = line;
  const showsDeposit =
    order.kind === 'combination' ? activity.activityType === '认购' : order.isClaimed;
  const notes = [
    activity.priceGroupName,
    ...moneyNotes(activity, Number(activity.deposit) || showsDeposit),
  ];
  return { ...activityLineLook(line, order), notes: [joined('  ', ...notes)] };
}

async function send(order: SnapUpOrder) {
  const { lines, isClaimed, chosen } = order;
  const day = dayOf(order.latest);
  // Ids and quantities must be in the same order. The back end may have returned the lines in another one.
  const ids = lines.map(({ id }) => id).join(',');
  const quantities = lines.map(({ quantity }) => quantity).join(',');
  const fields = {
    ...makerFields(order),
    labelList: labelTexts(order),
    gender: order.gender,
    maxEndDate: day,
    endDate: day,
    actCode: order.actCode,
    orgId: isClaimed ? order.orgId : chosen.organisation?.key,
  };
  const answer = isClaimed
    ? ask(
        api.marketActivity_actToOrdernd_POST,
        {
          ...fields,
          userActId: ids,
          qty: quantities,
          userActList: JSON.stringify(
            lines.map(({ id, retailPrice }) => ({ userActId: id, retailPrice })),
          ),
        },
        raw,
      )
    : ask(
        api.marketActivity_saveOrdernd_POST,
        {
          ...fields,
          prdIds: ids,
          buyNums: quantities,
          prdList: JSON.stringify(lines.map(({ id, retailPrice }) => ({ prdId: id, retailPrice }))),
        },
        raw,
      );
  return readPlacedOrder(await answer);
}

/** Orders products of an activity from the maker: directly, or from an earlier claim. */
export default function MySnapUpOrder() {
  const params = useParams<Params>();
  return (
    <OrderForm<SnapUpOrder>
      {...fromMaker}
      title="确认订单"
      load={() => loadSnapUp(params)}
      loadMethods={loadSnapUpMethods}
      choices={[
        {
          kind: 'organisation',
          title: '销售组织',
          first: true,
          when: ({ lists }) => lists.organisation?.length,
          follow: async order => ({
            ...createOrder(await loadSnapUp(params, order.chosen.organisation), order),
            useRebate: order.useRebate,
          }),
        },
        ...makerChoices,
      ]}
      goodsLink={(order, change) => <PackageCount order={order} change={change} />}
      fields={[rebateField]}
      remark={false}
      line={lookOf}
      series={['翎澈', '专供']}
      rebate={rebate({ isFenXiao: 'N' })}
      retail={() => true}
      fee={{ ...fromMaker.fee, items: order => feeItems(order, order.orgId) }}
      loadCurrent={order => reloadGoods(order, order.chosen.organisation)}
      checks={[mustBeCombination, ...makerChecks<SnapUpOrder>()]}
      approval="payPassword"
      send={send}
      back={{ buttonTitle: '返回活动专区', route: 'Activity' }}
    >
      {order => <AccountCard order={order} />}
    </OrderForm>
  );
}
