import type { Option } from '../../api/options';
import type { ActivityLine, ActivityOrder, Suppliers } from '../../api/records/activities';
import type { Id } from '../../api/records/common';
import { money, roundToCents } from '../../components/screen/figures';
import type { Target } from '../../core/NavigationService';
import { session } from '../../core/store';

/** How the products of an activity must be bought together, by name or id of its discount type. */
const kindByType: Partial<Record<string, 'package' | 'combination'>> = {
  套购: 'package',
  跨品类套购: 'package',
  组合购: 'combination',
  90603: 'package',
  90605: 'combination',
};

export const activityKind = ({ discountTypeName, discountTypeId }: Partial<ActivityLine> = {}) =>
  kindByType[`${discountTypeName}`] ?? kindByType[`${discountTypeId}`] ?? 'plain';

/** The deposit and the rebate for one piece. */
export const moneyNotes = (
  { deposit, rebateMoney }: Partial<ActivityLine>,
  showsDeposit: unknown = true,
) => [
  !!showsDeposit && `定金:￥${money(deposit)}`,
  !!Number(rebateMoney) && `返利金:￥${money(rebateMoney)}`,
];

/** A line as the form for distributors' orders expects it from the cart. */
const cartLine = (line: ActivityLine, agentCode?: string) => ({
  agentCode,
  quantity: line.buyQty,
  orderedQty: line.buyQty,
  prices: { standardPrice: line.billPrice },
  price: line.billPrice,
  amount: roundToCents(line.buyQty * line.billPrice),
  retainer: line.deposit,
  id: '',
  invStatusId: '',
  invStatusType: '',
  priceId: '',
  productId: line.productInfoId,
  productName: line.productName,
  fullName: line.productName,
  model: line.productInfoZzprdmodel,
  color: line.color,
  img: line.img,
  errImg: line.defaultImg,
  loadVolume: line.volume,
  orgId: line.fwOrgId,
  fwOrgName: line.fwOrgName,
  matklId: line.matklId,
  materialGroup: line.matklCode,
});

interface OrderContext {
  kdvCode?: string;
  /** Code of the claim that becomes an order. */
  code?: string;
  /** The agent's id, if the products are bought at once, without a claim. */
  custId?: Id;
}

/** The page on which products of an activity are ordered from the agent, or from the maker. */
export function activityOrderPage(
  content: ActivityOrder,
  { kdvCode, code, custId }: OrderContext,
): Target {
  const { activityList: lines, isFenXiao, agentName = '' } = content;
  const userActId = lines.map(({ id }) => id).join(',');
  if (isFenXiao !== 'Y' && !custId) return { route: 'MySnapUpOrder', params: { userActId } };
  const [agentCode, agent = session().account?.userName] = agentName.split('-');
  const [first] = lines;
  return {
    route: 'FxOrder',
    params: {
      classname: `${agent}-${first?.fwOrgName}`,
      kdvCode,
      cartDTOs: lines.map(line => cartLine(line, agentCode)),
      orgAndGroup: `${first?.fwOrgId}-${first?.matklId}`,
      userActivityCode: code,
      res: content,
      ...(custId !== undefined && { custId }),
    },
  };
}

/** The suppliers of an activity. If its record has several lists of them, the last one counts. */
export const activitySuppliers = (orgDict: Suppliers = {}): Option[] =>
  (Object.values(orgDict).at(-1) ?? []).map(({ code, ...supplier }) => ({
    ...supplier,
    key: code,
  }));
