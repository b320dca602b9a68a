import type { Target } from '../../core/NavigationService';

type Id = string | number;

/** A line of a participation in an activity. */
export interface ActivityLine {
  id: Id;
  activityId: Id;
  activityName: string;
  productInfoId: Id;
  productInfoZzprdmodel: string;
  productName: string;
  color?: string;
  billPrice: number;
  deposit: number;
  buyQty: number;
  volume: number;
  fwOrgId: Id;
  fwOrgName: string;
  matklId: Id;
  matklCode: string;
  img?: string;
  defaultImg?: string;
}

export interface Participation {
  activityList: ActivityLine[];
  /** "Y": the goods come from an agent. */
  isFenXiao?: string;
  /** The agent's code and name, joined by "-". */
  agentName?: string;
}

/** The line as a distributor's order takes it from the cart. */
const cartLine = (line: ActivityLine, agentCode?: string) => ({
  agentCode,
  quantity: line.buyQty,
  orderedQty: line.buyQty,
  prices: { standardPrice: line.billPrice },
  price: line.billPrice,
  amount: Number((line.buyQty * line.billPrice).toFixed(2)),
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

/** The page on which a participation becomes an order: the agent's, or the maker's. */
export function orderPageOf(
  participation: Participation,
  dealer: { kdvCode?: string; code?: string },
): Target {
  const { activityList: lines, isFenXiao, agentName = '' } = participation;
  const userActId = lines.map(({ id }) => id).join(',');
  if (isFenXiao !== 'Y') return { route: 'MySnapUpOrder', params: { userActId } };
  const [agentCode, agent] = agentName.split('-');
  const [first] = lines;
  return {
    route: 'FxOrder',
    params: {
      classname: `${agent}-${first?.fwOrgName}`,
      kdvCode: dealer.kdvCode,
      cartDTOs: lines.map(line => cartLine(line, agentCode)),
      orgAndGroup: `${first?.fwOrgId}-${first?.matklId}`,
      shareFlag: 'Y',
      activityName: first?.activityName,
      activityNum: first?.activityId,
      userActId,
      userActivityCode: dealer.code,
      res: participation,
    },
  };
}
