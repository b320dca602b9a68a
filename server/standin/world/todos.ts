import { timeIn } from '../dates';
import { refuse } from '../kit';
import { addToWorld, type World } from './';
import type { Account } from './accounts';
import { addTodo, type Message, markDone, messagesOf } from './messages';
import { purchasesOf } from './orders';
import { stageOf } from './progress';

/** A question of the maker: can an order be delivered in another week? */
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

const todoText = (
  group: number,
  targetUrl: string,
  title: string,
  content: string,
  overrides: Partial<Message> = {},
) => ({ group: `${group}`, targetUrl, title, content, ...overrides });

/** To-dos for a dealer with this store that aren't the result of any event. */
const seeds = (orgName: string) => [
  todoText(102002, 'contractToDo', '年度合同待签署', '您有一份年度经销合同待签署。'),
  todoText(102002, 'financialToDo', '政策核对合并单', '上月的政策核对合并单已生成，请签署。'),
  todoText(102004, 'shopTourToDo', '门店待巡检', '本月尚未到店巡检，请到店打卡。', { orgName }),
];

/** The maker would like to deliver some orders earlier that are paid and not sent yet. */
addToWorld('consultations', world =>
  world.customers.flatMap(({ id: dealer }) => {
    const order = purchasesOf(world, dealer).find(
      purchase => !purchase.sellerId && ['placed', 'approved'].includes(stageOf(world, purchase)),
    );
    if (!order) return [];
    const id = world.nextId();
    addTodo(world, dealer, {
      ...todoText(
        102001,
        'consultationToDo',
        '到货周待确认',
        `订单${order.code}可提前到货，请确认。`,
      ),
      sourceId: `${id}`,
      orderCode: order.code,
      date: timeIn(world, -3),
    });
    return [{ id, orderId: order.id, weekName: 'N+1' }];
  }),
);

addToWorld('constructions', world =>
  world.customers.flatMap(({ id: dealer, customerName }) => {
    const store = world.stores.find(({ customerId }) => customerId === dealer);
    if (!store) return [];
    seeds(store.name).forEach((text, index) => {
      const date = timeIn(world, -1 - 24 * index);
      addTodo(world, dealer, { sourceId: `${store.id}${index}`, date, ...text });
    });
    const construction = { id: world.nextId(), storeCode: store.kdvCode, deposit: 20_000 };
    addTodo(world, dealer, {
      ...todoText(
        102006,
        'specialtyTodo',
        '专卖店建设',
        `${store.name}已进入设计环节，请上传凭证。`,
      ),
      sourceId: `${construction.id}`,
      date: timeIn(world, -5),
      sourceUrl: JSON.stringify({
        custFullName: customerName,
        specialShopName: store.name,
        specialShopKdvCode: store.kdvCode,
        checkId: construction.id,
        transactionsId: construction.id,
        DepositMoney: construction.deposit,
        isShowDeposit: 1,
        isExistsFlag: 0,
        isNewCreate: 1,
      }),
    });
    return [construction];
  }),
);

/** An account's open to-do, by its id. */
export function todoOf(world: World, account: Account, id: unknown) {
  const todo = messagesOf(world, account).todos.find(todo => `${todo.id}` === `${id}`);
  return todo ?? refuse('待办不存在');
}

export function consultationOf(world: World, account: Account, todoId: unknown) {
  const { sourceId } = todoOf(world, account, todoId);
  const consultation = world.consultations.find(({ id }) => `${id}` === sourceId);
  const order = world.orders.find(({ id }) => id === consultation?.orderId);
  return consultation && order ? { consultation, order } : refuse('协商单不存在');
}

/** Accepts another week, or refuses it. */
export function decideWeek(world: World, consultation: Consultation, agreed: boolean) {
  if (consultation.agreed !== undefined) refuse('该协商单已处理');
  consultation.agreed = agreed;
  markDone(world, 'consultationToDo', consultation.id);
}

/** Allows or refuses the cancellation of a colleague's account. */
export function decideCancellation(world: World, accountId: string, agreed: boolean) {
  const account = world.accounts.find(({ id }) => `${id}` === accountId);
  if (account?.status !== 'cancelling') return refuse('该申请已处理');
  if (agreed) world.accounts = world.accounts.filter(other => other !== account);
  else account.status = 'active';
  markDone(world, 'cancellationToDo', accountId);
}

export const constructionOf = (world: World, id: unknown) =>
  world.constructions.find(site => `${site.id}` === `${id}`);

/** Saves the receipts that the dealer uploads. This endpoint reports success with the code 1, refusals with 2. */
export function submitReceipts(
  world: World,
  site: Construction,
  first: unknown[],
  deposit: unknown[],
) {
  if (!first.length) refuse('请上传首批打款凭证', 2);
  if (!site.paid && !deposit.length) refuse('装修押金尚未支付', 2);
  markDone(world, 'specialtyTodo', site.id);
}
