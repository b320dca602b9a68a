/*
 * Handles the return of damaged machines to the maker, from the application to the refund. A
 * dealer that buys from the maker applies directly, while a distributor's application first waits
 * for its agent. The state is never stored: stateOf derives it from the recorded times, the
 * rejection and the world's clock, and the other functions ask it before they act. Stock leaves
 * when the return is created and comes back on cancellation or rejection; the refund is booked
 * ahead of time and removed again if the return is cancelled.
 */
import { hoursAfter, hoursSince, timeIn } from '../dates';
import { refuse } from '../kit';
import { addToWorld, type World } from './';
import { type Account, type Customer, customerOf } from './accounts';
import { changeGrade } from './adjustments';
import { makerPrice } from './prices';
import { productOf } from './products';
import { freeOf, moveStock, outgoing, warehousesOf } from './stock';

/** One damaged machine that goes back to the maker. */
interface Machine {
  productId: number;
  wmrWarehouse: string;
  /** The number on the machine; the number and date of its appraisal. */
  machineNum: string;
  crmCode: string;
  identifyDate: string;
  reMachineName: string;
  remarks: string;
  /** Set if the machine was returned before, with the reason to return it again. */
  specialFlag: string;
  duplicateCause: string;
}

interface Head {
  orgId: number;
  materialGroupCode: string;
  officeName: string;
  reAddress: string;
  proposerName: string;
  proposerTel: string;
  rebackText: string;
  /** The customer that gets the invoice. */
  customerName: string;
}

/** An application to return damaged machines to the maker. */
export interface Defect extends Head {
  /**
   * The root of the document numbers: id 12 gives the serial code TC12 and the refund number JS12.
   */
  id: number;
  serialCode: string;
  customerId: number;
  account: string;
  applied: string;
  machines: Machine[];
  /** The sale from which they came back. */
  orderId?: number;
  /** Only for a distributor's machines: the agent's decision. */
  passed?: string;
  /**
   * Holds the reason. Its mere presence marks the rejection, so even an empty reason counts and
   * readers must compare with undefined.
   */
  rejected?: string;
  cancelled?: string;
}

declare module './' {
  interface World {
    defects: Defect[];
  }
}

/** Hours until the maker has decided. */
const decisionHours = 72;

const damagedGrade = '30';

const dealerOf = (world: World, { customerId }: Pick<Defect, 'customerId'>) =>
  world.customers.find(({ id }) => id === customerId) ?? refuse('商家不存在');
/**
 * A customer counts as a distributor if the maker is not among its suppliers.
 */
const isDistributor = ({ buysFrom }: Customer) => !buysFrom.includes('maker');

export const defectStates = {
  TO_AUDIT: '待审核',
  AUDITED: '澜岳处理中',
  FINISHED: '已完成',
  REJECT: '已驳回',
  CANCEL: '已取消',
};

/**
 * The order of the checks matters. Cancelling and rejecting end a return whatever the clock says,
 * and a distributor's return stays in TO_AUDIT until passed is set, however long that takes. The
 * 72 hours then run from the approval: applied at hour 0 and passed at hour 30, a return is
 * AUDITED until hour 102 and FINISHED from then on. For a direct dealer they run from the
 * application.
 */
function stateOf(world: World, defect: Defect): keyof typeof defectStates {
  const { cancelled, rejected, passed, applied } = defect;
  if (cancelled) return 'CANCEL';
  if (rejected !== undefined) return 'REJECT';
  if (!passed && isDistributor(dealerOf(world, defect))) return 'TO_AUDIT';
  return hoursSince(world, passed ?? applied) < decisionHours ? 'AUDITED' : 'FINISHED';
}

/**
 * One line per machine, even for equal products, each with quantity 1. The same lines serve both
 * ways: returnDefects turns them with outgoing, restoreStock uses them as they are.
 */
const piecesOf = ({ machines }: Defect) =>
  machines.map(({ productId, wmrWarehouse }) => ({
    productId,
    wmrWarehouse,
    invStatusId: damagedGrade,
    quantity: 1,
  }));

/** The number of the document with which the maker refunds the machines. */
const refundNumber = ({ id }: Defect) => `JS${id}`;

/** Books the refund for when the maker has decided. For a distributor's machines, its agent gets it. */
function bookRefund(world: World, defect: Defect) {
  // If no customer has the parent's code, the dealer itself is paid.
  const dealer = dealerOf(world, defect);
  const payee = isDistributor(dealer)
    ? world.customers.find(({ kdvCode }) => kdvCode === dealer.parentKdvCode)
    : dealer;
  // Every machine gets its own booking, and all share one voucher, by which cancelDefect finds
  // them. The date lies 72 hours ahead, the moment at which stateOf turns to FINISHED, so this
  // must run when the return is created or passed.
  for (const { productId } of defect.machines) {
    const product = productOf(world, productId);
    world.bookings.push({
      customerId: payee?.id ?? dealer.id,
      purse: `${product.org.id}-${product.group.id}`,
      businessTypeName: '残次退入账',
      voucher: refundNumber(defect),
      amount: makerPrice(product),
      orderDateStr: hoursAfter(timeIn(world), decisionHours),
    });
  }
}

/** Returns machines from the dealer's stock to the maker. Returning one again requires a reason. */
export function returnDefects(
  world: World,
  account: Account,
  head: Head,
  machines: Machine[],
): Defect {
  if (!machines.length) refuse('请至少选择一个商品');
  // Checked before the new return joins the list; afterwards each machine would count as returned
  // because of this very application.
  for (const { machineNum, duplicateCause } of machines)
    if (wasReturned(world, machineNum) && !duplicateCause) refuse('请输入重复发起原因');
  const id = world.nextId();
  const { customerId } = account;
  const defect: Defect = {
    id,
    serialCode: `TC${id}`,
    customerId,
    account: account.userName,
    applied: timeIn(world),
    ...head,
    machines,
  };
  const movement = { transactionType: '残次退货', stvNum: defect.serialCode };
  // Stock moves before the return is listed, so if moveStock throws, no return is left behind.
  moveStock(world, customerId, piecesOf(defect).map(outgoing), movement);
  world.defects.unshift(defect);
  // A fresh return is AUDITED only if the dealer buys from the maker. For a distributor,
  // decideDefect books the refund once the agent agrees.
  if (stateOf(world, defect) === 'AUDITED') bookRefund(world, defect);
  return defect;
}

function restoreStock(world: World, defect: Defect) {
  const movement = { transactionType: '取消退货', stvNum: defect.serialCode };
  moveStock(world, defect.customerId, piecesOf(defect), movement);
}

/**
 * Possible until the maker has decided. In TO_AUDIT no refund is booked yet, and the filter then
 * removes nothing. The state has to be read before cancelled is set, since that alone makes it
 * CANCEL.
 */
export function cancelDefect(world: World, defect: Defect) {
  if (!['TO_AUDIT', 'AUDITED'].includes(stateOf(world, defect))) refuse('该退残单已处理，不能取消');
  restoreStock(world, defect);
  world.bookings = world.bookings.filter(({ voucher }) => voucher !== refundNumber(defect));
  defect.cancelled = timeIn(world);
}

/** The agent decides whether its distributor's machines may go to the maker. */
export function decideDefect(world: World, defect: Defect, passes: boolean, reason: string) {
  // Also refuses returns of direct dealers, which never reach TO_AUDIT.
  if (stateOf(world, defect) !== 'TO_AUDIT') refuse('该退残单已审核');
  if (passes) {
    defect.passed = timeIn(world);
    return bookRefund(world, defect);
  }
  restoreStock(world, defect);
  defect.rejected = reason;
}

/**
 * Cancelled and rejected returns do not count, so their machines can be sent again without a
 * reason.
 */
export const wasReturned = (world: World, machine: string) =>
  world.defects.some(
    ({ machines, cancelled, rejected }) =>
      !cancelled &&
      rejected === undefined &&
      machines.some(({ machineNum }) => machineNum === machine),
  );

/** A dealer's own returns, and those of its distributors. */
export const defectsOf = (world: World, account: Account) => {
  const { id, kdvCode } = customerOf(world, account);
  return world.defects.filter(defect => {
    const dealer = dealerOf(world, defect);
    // Only one level down: the parent's code must be the reader's own.
    return dealer.id === id || (isDistributor(dealer) && dealer.parentKdvCode === kdvCode);
  });
};

/** A return with the field names of its list and its page. */
export function defectOf(world: World, defect: Defect, reader: number) {
  // The rest in head goes into the result first, so the derived fields below win if names collide.
  // The machines are left out because they are sent grouped.
  const { machines, passed, rejected, ...head } = defect;
  const dealer = dealerOf(world, defect);
  const crmStatus = stateOf(world, defect);
  const group = world.materialGroups.find(({ code }) => code === head.materialGroupCode);
  const machinesByKind: Record<string, Machine[]> = {};
  for (const machine of machines) {
    const { productId, wmrWarehouse } = machine;
    // Product and warehouse decide the group; the model is there for the reader of the key. Two
    // machines of product 7 in warehouse A and one in B make two groups, and so two detail lines
    // with quantities 2 and 1.
    const key = [productOf(world, productId).model, productId, wmrWarehouse].join('@');
    machinesByKind[key] = [...(machinesByKind[key] ?? []), machine];
  }
  return {
    ...head,
    crmStatus,
    crmStatusName: defectStates[crmStatus],
    creator_type: isDistributor(dealer) ? '分销发起' : '代理发起',
    salesType: isDistributor(dealer) ? '分销商退残' : '代理商退残',
    cancelFlag: reader === dealer.id && ['TO_AUDIT', 'AUDITED'].includes(crmStatus) ? 'Y' : 'N',
    orgName: world.organisations.find(({ id }) => id === head.orgId)?.name,
    matklId: group?.id,
    matklName: group?.name,
    applyDate: head.applied,
    creator: head.account,
    createPeople: dealer.customerName,
    pickUpOrg: '青岛分公司',
    orderSourceName: '经销商门户',
    ...(crmStatus === 'FINISHED' && { jsdCode: refundNumber(defect), jsdStatus: '已入账' }),
    delegationCode: passed ? `WT${head.id}` : '',
    auditRemark: rejected ?? '',
    detailList: Object.values(machinesByKind).map(sameKind => {
      // The cast holds because a group is only created together with its first machine.
      const [{ productId, wmrWarehouse }] = sameKind as [Machine];
      const product = productOf(world, productId);
      return {
        productModel: product.model,
        color: product.colour,
        batch: 'T',
        brand: '澜岳',
        prdMatnrId: productId,
        prdMatnrName: `M${productId}`,
        wmrWarehouse,
        wmrWarehouseName: warehousesOf(world, dealer.id).find(({ code }) => code === wmrWarehouse)
          ?.name,
        loadVolume: product.loadVolume,
        qty: sameKind.length,
        discountNum: 0,
        disagreeReturnNum: 0,
        agreeReturnNum: crmStatus === 'FINISHED' ? sameKind.length : 0,
      };
    }),
    itemList: machinesByKind,
  };
}

/** Two dealers have damaged machines in stock, and have returned one. */
addToWorld('defects', world => {
  const defects: Defect[] = [];
  // Set now, because the functions below add to this list.
  world.defects = defects;
  for (const name of ['fx', 'demo']) {
    const account = world.accounts.find(account => account.account === name);
    if (!account) continue;
    const ownWarehouses = warehousesOf(world, account.customerId).filter(
      ({ type }) => type === '70',
    );
    // More than three free pieces are needed, as three are about to be downgraded and at least one
    // should remain.
    const shelf = world.stock.find(
      line =>
        line.customerId === account.customerId &&
        ownWarehouses.some(({ code }) => code === line.wmrWarehouse) &&
        freeOf(world, line) > 3,
    );
    if (!shelf) continue;
    const { productId, wmrWarehouse } = shelf;
    const { org, group } = productOf(world, productId);
    // Must come before the return, which takes its piece from the damaged grade. Of the three
    // downgraded here one is sent back, so two stay in stock for trying out a new return.
    changeGrade(world, account.customerId, [
      { productId, wmrWarehouse, invStatusId: '10', newGrade: damagedGrade, quantity: 3 },
    ]);
    const address = world.addresses.find(({ customerId }) => customerId === account.customerId);
    returnDefects(
      world,
      account,
      {
        orgId: org.id,
        materialGroupCode: group.code,
        officeName: '青岛办事处',
        reAddress: address?.address ?? '',
        proposerName: account.userName,
        proposerTel: account.mobile,
        rebackText: '澜岳上门',
        customerName: customerOf(world, account).customerName,
      },
      [
        {
          productId,
          wmrWarehouse,
          machineNum: `M${productId}${'1'.padStart(17, '0')}`,
          crmCode: 'JD00000000000001',
          identifyDate: timeIn(world, -24),
          reMachineName: '残次机',
          remarks: '门体磕碰',
          specialFlag: '',
          duplicateCause: '',
        },
      ],
    );
  }
  return defects;
});
