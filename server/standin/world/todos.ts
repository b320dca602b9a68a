import { time } from '../dates';
import { refuse } from '../kit';
import { remember, type World } from './';
import type { Account } from './accounts';
import { assign, boxOf, type Message, settle } from './messages';
import { purchasesOf } from './orders';
import { stageOf } from './progress';

/** The maker asks whether an order may be delivered in another week. */
interface Consultation {
  id: number;
  orderId: number;
  weekName: string;
  agreed?: boolean;
}

/** A specialty store that is being built, and the deposit for its decoration. */
interface Construction {
  id: number;
  storeCode: string;
  deposit: number;
  paid?: boolean;
}

declare module './' {
  interface World {
    consultations: Consultation[];
    constructions: Construction[];
  }
}

const todo = (
  group: number,
  targetUrl: string,
  title: string,
  content: string,
  more: Partial<Message> = {},
) => ({ group: `${group}`, targetUrl, title, content, ...more });

/** To-dos that nothing in this world triggers, for a dealer with this store. */
const seeds = (orgName: string) => [
  todo(102002, 'contractToDo', '年度合同待签署', '您有一份年度经销合同待签署。'),
  todo(102002, 'financialToDo', '政策核对合并单', '上月的政策核对合并单已生成，请签署。'),
  todo(102004, 'shopTourToDo', '门店待巡检', '本月尚未到店巡检，请到店打卡。', { orgName }),
];

/** The maker would like to deliver some orders earlier that are paid and not sent yet. */
remember('consultations', world =>
  world.customers.flatMap(({ id: dealer }) => {
    const order = purchasesOf(world, dealer).find(
      one => !one.sellerId && ['placed', 'approved'].includes(stageOf(world, one)),
    );
    if (!order) return [];
    const id = world.nextId();
    assign(world, dealer, {
      ...todo(102001, 'consultationToDo', '到货周待确认', `订单${order.code}可提前到货，请确认。`),
      sourceId: `${id}`,
      orderCode: order.code,
      date: time(world, -3),
    });
    return [{ id, orderId: order.id, weekName: 'N+1' }];
  }),
);

remember('constructions', world =>
  world.customers.flatMap(({ id: dealer, customerName }) => {
    const store = world.stores.find(({ customerId }) => customerId === dealer);
    if (!store) return [];
    seeds(store.name).forEach((text, index) => {
      const date = time(world, -1 - 24 * index);
      assign(world, dealer, { sourceId: `${store.id}${index}`, date, ...text });
    });
    const site = { id: world.nextId(), storeCode: store.kdvCode, deposit: 20_000 };
    assign(world, dealer, {
      ...todo(102006, 'specialtyTodo', '专卖店建设', `${store.name}已进入设计环节，请上传凭证。`),
      sourceId: `${site.id}`,
      date: time(world, -5),
      sourceUrl: JSON.stringify({
        custFullName: customerName,
        specialShopName: store.name,
        specialShopKdvCode: store.kdvCode,
        checkId: site.id,
        transactionsId: site.id,
        DepositMoney: site.deposit,
        isShowDeposit: 1,
        isExistsFlag: 0,
        isNewCreate: 1,
      }),
    });
    return [site];
  }),
);

/** An account's open to-do, by its id. */
export function todoOf(world: World, account: Account, id: unknown) {
  const found = boxOf(world, account).todos.find(one => `${one.id}` === `${id}`);
  return found ?? refuse('待办不存在');
}

export function consultationOf(world: World, account: Account, todoId: unknown) {
  const { sourceId } = todoOf(world, account, todoId);
  const found = world.consultations.find(({ id }) => `${id}` === sourceId);
  const order = world.orders.find(({ id }) => id === found?.orderId);
  return found && order ? { consultation: found, order } : refuse('协商单不存在');
}

/** Accepts another week, or refuses it. */
export function decideWeek(world: World, consultation: Consultation, agreed: boolean) {
  if (consultation.agreed !== undefined) refuse('该协商单已处理');
  consultation.agreed = agreed;
  settle(world, 'consultationToDo', consultation.id);
}

/** Agrees that a colleague's account is closed, or refuses. */
export function decideCancellation(world: World, accountId: string, agreed: boolean) {
  const account = world.accounts.find(({ id }) => `${id}` === accountId);
  if (account?.status !== 'cancelling') return refuse('该申请已处理');
  if (agreed) world.accounts = world.accounts.filter(one => one !== account);
  else account.status = 'active';
  settle(world, 'cancellationToDo', accountId);
}

export const constructionOf = (world: World, id: unknown) =>
  world.constructions.find(site => `${site.id}` === `${id}`);

/** Takes the documents that the dealer hands in. This endpoint says yes with the code 1. */
export function handIn(world: World, site: Construction, first: unknown[], deposit: unknown[]) {
  if (!first.length) refuse('请上传首批打款凭证', 2);
  if (!site.paid && !deposit.length) refuse('装修押金尚未支付', 2);
  settle(world, 'specialtyTodo', site.id);
}
