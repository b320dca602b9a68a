import { isFromAgent } from '../../../business/goods/pricesAndStock';
import type { Target } from '../../../core/NavigationService';
import { ShownError } from '../../../core/ShownError';
import type { CartRow, CartSection } from './records';

const refuse = (message: string): never => {
  throw new ShownError(message, 'info');
};

const purchaseTypes = [1, 2, 3];

/** An order has one purchase type; lines that allow both go with the others. */
function purchaseTypeOf(lines: CartRow[]) {
  const types = lines.map(({ purchaseType }) => Number(purchaseType));
  if (types.includes(1) && types.includes(2)) refuse('不允许跨采购类型下单，请重新选择！');
  return purchaseTypes.find(type => types.includes(type)) ?? 3;
}

/** The confirmation that orders the chosen lines; throws why they can't be ordered together. */
export function checkout(groups: CartSection[], isChosen: (line: CartRow) => boolean): Target {
  const involved = groups.filter(({ lines }) => lines.some(isChosen));
  const chosen = involved.flatMap(({ lines }) => lines.filter(isChosen));
  const [group] = involved;
  if (!group) return refuse('请选择商品后再下单！');

  const unkept = chosen.filter(
    line => !isFromAgent(line) && !purchaseTypes.includes(Number(line.purchaseType)),
  );
  if (unkept.length) {
    const names = unkept.map(({ productName }) => productName).join('、');
    refuse(`此型号【${names}】未维护线下采购类型，请联系分公司！`);
  }

  const all = involved.flatMap(({ lines }) => lines);
  const fromAgents = all.every(isFromAgent);
  if (involved.length > 1) {
    const fromMaker = !all.some(isFromAgent);
    if (fromMaker) refuse('目前不支持跨供应商-物料组下单，请重新选择！');
    const agents = new Set(all.map(({ agentCode }) => agentCode));
    if (!fromAgents || agents.size > 1) refuse('目前不支持跨供应商下单，请重新选择！');
  }
  const purchaseType = purchaseTypeOf(chosen);

  const { code: orgAndGroup, kdvCode, lines } = group;
  const shared = { orgAndGroup, cartDTOs: chosen };
  if (!fromAgents) return { route: 'Orderconfirmation', params: { ...shared, purchaseType } };
  const [first] = lines;
  return {
    route: 'FxOrderconfirmation',
    params: {
      ...shared,
      kdvCode,
      classname: first?.agentName ?? '',
      agentKdvCode: first?.agentKdvCode,
    },
  };
}
