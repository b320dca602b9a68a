/*
 * Decides whether the selected lines can form one order, and which form takes them. The checks run
 * in a fixed order and the first that fails throws its message, so nothing is returned for a
 * refused selection.
 */
import { isFromAgent } from '../../../business/goods/pricesAndStock';
import type { Target } from '../../../core/NavigationService';
import { ShownError } from '../../../core/ShownError';
import type { CartRow, CartSection } from './records';

const refuse = (message: string): never => {
  throw new ShownError(message, 'info');
};

const purchaseTypes = [1, 2, 3];

/** An order has one purchase type. Lines that allow both types can be ordered with any. */
function purchaseTypeOf(lines: CartRow[]) {
  // Missing types become NaN, which matches none of the known ones.
  const types = lines.map(({ purchaseType }) => Number(purchaseType));
  if (types.includes(1) && types.includes(2)) refuse('不允许跨采购类型下单，请重新选择！');
  // The list is searched in its own order, so types 2 and 3 give 2. Agents' lines may have no
  // known type; the result is then 3.
  return purchaseTypes.find(type => types.includes(type)) ?? 3;
}

/** The form in which the selected lines are ordered. Throws if they can't be ordered together. */
export function checkout(groups: CartSection[], isSelected: (line: CartRow) => boolean): Target {
  const selectedGroups = groups.filter(({ lines }) => lines.some(isSelected));
  const selectedLines = selectedGroups.flatMap(({ lines }) => lines.filter(isSelected));
  const [group] = selectedGroups;
  // The return lets TypeScript know that group is defined from here on.
  if (!group) return refuse('请选择商品后再下单！');

  const withoutType = selectedLines.filter(
    line => !isFromAgent(line) && !purchaseTypes.includes(Number(line.purchaseType)),
  );
  if (withoutType.length) {
    const names = withoutType.map(({ productName }) => productName).join('、');
    refuse(`此型号【${names}】未维护线下采购类型，请联系分公司！`);
  }

  // Suppliers are compared over all lines of the selected groups, ticked or not: an unticked line
  // of agent B blocks joining its group with one of agent A.
  const allLines = selectedGroups.flatMap(({ lines }) => lines);
  const fromAgents = allLines.every(isFromAgent);
  if (selectedGroups.length > 1) {
    const fromMaker = !allLines.some(isFromAgent);
    if (fromMaker) refuse('目前不支持跨供应商-物料组下单，请重新选择！');
    const agents = new Set(allLines.map(({ agentCode }) => agentCode));
    if (!fromAgents || agents.size > 1) refuse('目前不支持跨供应商下单，请重新选择！');
  }
  const purchaseType = purchaseTypeOf(selectedLines);

  const { code: orgAndGroup, kdvCode, lines } = group;
  const commonParams = { orgAndGroup, cartDTOs: selectedLines };
  if (!fromAgents) return { route: 'Orderconfirmation', params: { ...commonParams, purchaseType } };
  // The agent's details come from the first line of the first selected group, even if that line
  // isn't ticked.
  const [first] = lines;
  return {
    route: 'FxOrderconfirmation',
    params: {
      ...commonParams,
      kdvCode,
      classname: first?.agentName ?? '',
      agentKdvCode: first?.agentKdvCode,
    },
  };
}
