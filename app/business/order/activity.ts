import type { Option } from '../../api/options';
import type { ActivityLine, ActivityOrder, Suppliers } from '../../api/records/activities';
import type { Id } from '../../api/records/common';
import { cents, money } from '../../components/screen/figures';
import type { Target } from '../../core/NavigationService';
import { session } from '../../core/store';

/** How the products of an activity belong together, by its name or by its number. */
const kinds: Partial<Record<string, 'package' | 'combination'>> = {
  套购: 'package',
  跨品类套购: 'package',
  组合购: 'combination',
  90603: 'package',
  90605: 'combination',
};

export const activityKind = ({ discountTypeName, discountTypeId }: Partial<ActivityLine> = {}) =>
  kinds[`${discountTypeName}`] ?? kinds[`${discountTypeId}`] ?? 'plain';

/** What is paid in advance for one, and what comes back. */
export const moneyNotes = (
  { deposit, rebateMoney }: Partial<ActivityLine>,
  showsDeposit: unknown = true,
) => [
  !!showsDeposit && `定金:￥${money(deposit)}`,
  !!Number(rebateMoney) && `返利金:￥${money(rebateMoney)}`,
];

/** The line as a distributor's order takes it from the cart. */
const cartLine = (line: ActivityLine, agentCode?: string) => ({
  agentCode,
  quantity: line.buyQty,
  orderedQty: line.buyQty,
  prices: { standardPrice: line.billPrice },
  price: line.billPrice,
  amount: cents(line.buyQty * line.billPrice),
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

interface From {
  kdvCode?: string;
  /** Of the claim that becomes an order. */
  code?: string;
  /** Bought at once, without a claim: the agent's id. */
  custId?: Id;
}

/** The page on which products of an activity become an order: the agent's, or the maker's. */
export function orderPageOf(content: ActivityOrder, { kdvCode, code, custId }: From): Target {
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

/** Who can supply an activity: the last of the lists in which its record names them. */
export const suppliersIn = (orgDict: Suppliers = {}): Option[] =>
  (Object.values(orgDict).at(-1) ?? []).map(({ code, ...supplier }) => ({
    ...supplier,
    key: code,
  }));
