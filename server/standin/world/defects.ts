import { after, hoursSince, time } from '../dates';
import { refuse } from '../kit';
import { remember, type World } from './';
import { type Account, type Customer, customerOf } from './accounts';
import { regrade } from './adjustments';
import { productOf } from './products';
import { freeOf, move, taken, warehousesOf } from './stock';
import { makerPrice } from './trade';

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
  /** It has been returned before; and the reason to return it again. */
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
  /** Who gets the invoice. */
  customerName: string;
}

/** An application to give damaged machines back to the maker. */
export interface Defect extends Head {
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
  rejected?: string;
  cancelled?: string;
}

declare module './' {
  interface World {
    defects: Defect[];
  }
}

/** Hours until the maker decides. */
const makerDecides = 72;

const damaged = '30';

const buyer = (world: World, { customerId }: Pick<Defect, 'customerId'>) =>
  world.customers.find(({ id }) => id === customerId) ?? refuse('商家不存在');
const isDistributor = ({ buysFrom }: Customer) => !buysFrom.includes('maker');

export const defectStates = {
  TO_AUDIT: '待审核',
  AUDITED: '澜岳处理中',
  FINISHED: '已完成',
  REJECT: '已驳回',
  CANCEL: '已取消',
};

function stateOf(world: World, defect: Defect): keyof typeof defectStates {
  const { cancelled, rejected, passed, applied } = defect;
  if (cancelled) return 'CANCEL';
  if (rejected !== undefined) return 'REJECT';
  if (!passed && isDistributor(buyer(world, defect))) return 'TO_AUDIT';
  return hoursSince(world, passed ?? applied) < makerDecides ? 'AUDITED' : 'FINISHED';
}

const piecesOf = ({ machines }: Defect) =>
  machines.map(({ productId, wmrWarehouse }) => ({
    productId,
    wmrWarehouse,
    invStatusId: damaged,
    quantity: 1,
  }));

/** The document by which the maker pays for the machines. */
const sheetOf = ({ id }: Defect) => `JS${id}`;

/** The maker pays the dealer that buys from it: for a distributor's machines, the agent. */
function expectMoney(world: World, defect: Defect) {
  const dealer = buyer(world, defect);
  const payee = isDistributor(dealer)
    ? world.customers.find(({ kdvCode }) => kdvCode === dealer.parentKdvCode)
    : dealer;
  for (const { productId } of defect.machines) {
    const product = productOf(world, productId);
    world.bookings.push({
      customerId: payee?.id ?? dealer.id,
      purse: `${product.org.id}-${product.group.id}`,
      businessTypeName: '残次退入账',
      voucher: sheetOf(defect),
      amount: makerPrice(product),
      orderDateStr: after(time(world), makerDecides),
    });
  }
}

/** Machines leave the dealer's stock for the maker. Each can be returned once, or again with a reason. */
export function giveUp(world: World, account: Account, head: Head, machines: Machine[]): Defect {
  if (!machines.length) refuse('请至少选择一个商品');
  for (const { machineNum, duplicateCause } of machines)
    if (wasReturned(world, machineNum) && !duplicateCause) refuse('请输入重复发起原因');
  const id = world.nextId();
  const { customerId } = account;
  const defect: Defect = {
    id,
    serialCode: `TC${id}`,
    customerId,
    account: account.userName,
    applied: time(world),
    ...head,
    machines,
  };
  const why = { transactionType: '残次退货', stvNum: defect.serialCode };
  move(world, customerId, piecesOf(defect).map(taken), why);
  world.defects.unshift(defect);
  if (stateOf(world, defect) === 'AUDITED') expectMoney(world, defect);
  return defect;
}

function takeBack(world: World, defect: Defect) {
  const why = { transactionType: '取消退货', stvNum: defect.serialCode };
  move(world, defect.customerId, piecesOf(defect), why);
}

export function withdraw(world: World, defect: Defect) {
  if (!['TO_AUDIT', 'AUDITED'].includes(stateOf(world, defect))) refuse('该退残单已处理，不能取消');
  takeBack(world, defect);
  world.bookings = world.bookings.filter(({ voucher }) => voucher !== sheetOf(defect));
  defect.cancelled = time(world);
}

/** The agent decides whether its distributor's machines may go to the maker. */
export function audit(world: World, defect: Defect, passes: boolean, reason: string) {
  if (stateOf(world, defect) !== 'TO_AUDIT') refuse('该退残单已审核');
  if (passes) {
    defect.passed = time(world);
    return expectMoney(world, defect);
  }
  takeBack(world, defect);
  defect.rejected = reason;
}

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
    const dealer = buyer(world, defect);
    return dealer.id === id || (isDistributor(dealer) && dealer.parentKdvCode === kdvCode);
  });
};

/** A return with the field names of its list and its page. */
export function defectOf(world: World, defect: Defect, reader: number) {
  const { machines, passed, rejected, ...head } = defect;
  const dealer = buyer(world, defect);
  const crmStatus = stateOf(world, defect);
  const group = world.materialGroups.find(({ code }) => code === head.materialGroupCode);
  const kinds: Record<string, Machine[]> = {};
  for (const machine of machines) {
    const { productId, wmrWarehouse } = machine;
    const key = [productOf(world, productId).model, productId, wmrWarehouse].join('@');
    kinds[key] = [...(kinds[key] ?? []), machine];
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
    ...(crmStatus === 'FINISHED' && { jsdCode: sheetOf(defect), jsdStatus: '已入账' }),
    delegationCode: passed ? `WT${head.id}` : '',
    auditRemark: rejected ?? '',
    detailList: Object.values(kinds).map(of => {
      const [{ productId, wmrWarehouse }] = of as [Machine];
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
        qty: of.length,
        discountNum: 0,
        disagreeReturnNum: 0,
        agreeReturnNum: crmStatus === 'FINISHED' ? of.length : 0,
      };
    }),
    itemList: kinds,
  };
}

/** Damaged machines in the dealers' stock, and some that they have already returned. */
remember('defects', world => {
  const defects: Defect[] = [];
  // Set already now: the functions below add to this list.
  world.defects = defects;
  for (const name of ['fx', 'demo']) {
    const account = world.accounts.find(known => known.account === name);
    if (!account) continue;
    const own = warehousesOf(world, account.customerId).filter(({ type }) => type === '70');
    const shelf = world.stock.find(
      line =>
        line.customerId === account.customerId &&
        own.some(({ code }) => code === line.wmrWarehouse) &&
        freeOf(world, line) > 3,
    );
    if (!shelf) continue;
    const { productId, wmrWarehouse } = shelf;
    const { org, group } = productOf(world, productId);
    regrade(world, account.customerId, [
      { productId, wmrWarehouse, invStatusId: '10', becomes: damaged, quantity: 3 },
    ]);
    const address = world.addresses.find(({ customerId }) => customerId === account.customerId);
    giveUp(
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
          identifyDate: time(world, -24),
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
