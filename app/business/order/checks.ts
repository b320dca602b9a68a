import dayjs from 'dayjs';
import { MainApiClient as api, ask, raw, terminal } from '../../api';
import type { Id } from '../../api/records/common';
import { pickRegion } from '../../components/region/pickRegion';
import { badgesOf } from '../../components/screen/badges';
import { AddedValues, type Check } from '../../components/screen/check';
import { NotSent } from '../../core/request';
import { ShownError } from '../../core/ShownError';
import { session } from '../../core/store';
import { type ChoiceKind, type Order, type OrderLine, regionCodes, wantedLines } from './order';
import { checkRetailPrices } from './retail';

/** Stops an order until the user has seen or answered something, which `run` shows. */
export class UserActionNeeded extends ShownError {
  constructor(readonly run: (change: (changes: Partial<Order>) => void) => unknown) {
    super('', 'silent');
  }
}

/** Applies checks only to some orders. */
export const when = <O>(applies: (order: O) => unknown, ...checks: Check<O>[]): Check<O>[] =>
  checks.map(([failed, message]) => [
    (order, position) => applies(order) && failed(order, position),
    message,
  ]);

export const toUser = ({ method }: Order) => method?.toUser;
export const toEndUser = ({ method }: Order) => method?.endUser;
export const toDistributor = ({ method }: Order) => method?.toDistributor;
export const toDealer = ({ method }: Order) => !method?.toUser;

export const lacksChoice = <O extends Order>(kind: ChoiceKind, message: Check<O>[1]): Check<O> => [
  ({ chosen }) => !chosen[kind],
  message,
];

export const lacksMethod: Check<Order> = [({ method }) => !method, '请选择配送方式'];
/** The method has a message of its own. */
export const methodRefused: Check<Order> = [({ method }) => method?.msg, ''];
export const lacksSubsidy: Check<Order> = [({ subsidy }) => !subsidy, '是否国补字段必填，请选择'];
export const lacksTown: Check<Order> = [({ regions }) => !regions.town, '请选择收货地区'];
export const lacksStreet: Check<Order> = [({ street }) => !street.trim(), '请填写详细地址'];
export const lacksContact: Check<Order> = [({ contact }) => !contact.trim(), '请填写联系人'];
export const lacksPhone: Check<Order> = [({ phone }) => !phone.trim(), '请填写联系方式'];
export const wrongPhone: Check<Order> = [({ phone }) => phone.length !== 11, '联系方式格式不正确!'];
export const lacksStore = lacksChoice('store', '请选择销量所属门店');
/** Some sales need no store, but the store must not be missing just because the list failed to load. */
export const lacksStores: Check<Order> = [
  order => toUser(order) && !order.lists.store && !order.chosen.store,
  '请选择销量所属门店',
];
export const lacksSource: Check<Order> = [({ source }) => !source, '请选择用户来源'];
export const lacksLabels: Check<Order> = [({ labels }) => !labels.length, '请选择用户标签'];
export const retailPrices: Check<Order> = [({ lines }) => checkRetailPrices(lines), ''];

const isPast = (firstDay: Id | undefined, days = 1) => dayjs().diff(`${firstDay}`, 'day') >= days;

/** A form may stay open overnight. The key of a week is its first day. */
export const daysNotPast: Check<Order>[] = [
  [({ chosen }) => isPast(chosen.week?.key, 7), '要求到货周已过，请重新选择'],
  [({ day }) => isPast(day), '期望送货日期已过，请重新选择'],
];

/**
 * Returns a message if a line has no price. Agents bill what the order says, so it would be sold
 * for nothing.
 */
export function findMissingPrice(lines: OrderLine[]): string | undefined {
  const unpriced = lines.find(({ price }) => !(price >= 0));
  return unpriced && `【${unpriced.name}】暂无价格，请联系分公司维护价格`;
}
export const lacksPrice: Check<Pick<Order, 'lines'>> = [
  ({ lines }) => findMissingPrice(wantedLines(lines)),
  '',
];

/** Used if a check gets no answer: the order isn't sent. */
const stopOrder = (error?: Error): never => {
  throw error instanceof NotSent ? error : new ShownError('系统异常');
};

/** Refusals keep their own message. */
const rethrowRefusal = (error: Error) => {
  if (error instanceof ShownError) throw error;
  return stopOrder();
};

async function completeAddress(change: (changes: Partial<Order>) => void) {
  const regions = await pickRegion({
    title: '请选择收货地址',
    note: '收货地址省市区数据存在缺失，请补全后再点击“提交订单”',
    confirm: '请选择完整的四级地址',
  });
  if (regions?.town?.key) change({ addedTown: regions.town });
}

/**
 * The warehouse's address must be complete. The user is asked for the missing town, except in
 * shared warehouses.
 */
export const incompleteAddress: Check<Order> = [
  async ({ method, addedTown, shared, chosen }) => {
    if (!method?.shipToCheck || addedTown) return false;
    const address = await ask(
      api.address_checkShipTond_GET,
      { shipToId: chosen.address?.key },
      raw,
    ).catch(stopOrder);
    if (!address) return stopOrder();
    if (`${address.isInvalidRegion}` !== '1') return false;
    if (!shared) throw new UserActionNeeded(completeAddress);
    return true;
  },
  '该统仓地址信息不完整，请联系澜岳业务经理补充地址信息。',
];

/**
 * For premium goods that go to an end user: finds out whether the region is a pilot region, and
 * adds that to the order.
 */
export const pilotRegion = <O extends Pick<Order, 'regions'>>(
  /** The labels of the products that go to an end user. */
  labels: (order: O) => (string | undefined)[],
): Check<O> => [
  async order => {
    const premium = labels(order).some(label => badgesOf(label, ['翎澈']).length);
    const vexaFlag =
      premium &&
      !!(await ask(
        api.order_common_isVexaPilotRegionnd_GET,
        { regionTownCode: order.regions.town?.key },
        { ok: [0] },
      ).catch(rethrowRefusal));
    return new AddedValues({ vexaFlag });
  },
  '',
];

/** Refuses the order if a supplier doesn't deliver to the end user's region. */
export const deliveryArea = <O extends Pick<Order, 'method' | 'regions'>>(
  orderType: '1' | '2' | ((order: O) => string),
  suppliers: (order: O) => { orgId?: Id; matklId?: Id }[],
): Check<O> => [
  async order => {
    const { method } = order;
    const { province, city, district, town } = regionCodes(order);
    const fields = {
      orderType: typeof orderType === 'function' ? orderType(order) : orderType,
      deliveryMethod: method?.code,
      provinceCode: province,
      cityCode: city,
      districtCode: district,
      townCode: town,
      custId: session().customer?.id,
      orgparamsList: suppliers(order),
      haveDeliveryFee: method?.haveDeliveryFee ?? 0,
    };
    await terminal('kdvDeliveryAddressCheck', fields, { ok: [0] }).catch(rethrowRefusal);
  },
  '',
];
