import { type Context, dms, refuse } from '../kit';
import { customerOf } from '../world/accounts';
import { adjustmentTypes } from '../world/adjustments';
import { statusesOf } from '../world/progress';
import { draftStatus } from '../world/sales';
import { grades, warehousesOf } from '../world/stock';

type Pair = [code: string, name: string];

const warehouses = ({ world, account }: Context): Pair[] =>
  warehousesOf(world, account.customerId).map(({ code, name }) => [code, name]);

/** The owners whose stock the dealer can see: only itself. */
const owners = ({ world, account }: Context): Pair[] => {
  const { kdvCode, customerName } = customerOf(world, account);
  return [[kdvCode, customerName]];
};

const qualities = () => Object.entries(grades);

/** The options for the fields of the gateway's forms. */
const forms: Record<string, Record<string, (context: Context) => Pair[]>> = {
  dmsSalesOrderProcessCondition: {
    status: () => [draftStatus, ...Object.values(statusesOf).map(({ sale }) => sale)],
  },
  dmsStockTransCondition: { transactionType: () => Object.entries(adjustmentTypes) },
  notReleaseReserveCondition: { childDealerCode: owners, wmrWarehouse: warehouses },
  dmsAllInventoryLogCondition: {
    invType: () => [['110', '在库']],
    wmrInvStatus: () => [['110', '可用']],
    invStatusId: qualities,
    allDealerCode: owners,
  },
  dmsWmrInventoryLogSummaryCondition: {
    wmrWarehouse: warehouses,
    invStatusId: qualities,
    allDealerCode: owners,
  },
};

export const conditionFamily = dms({
  getConditionOptions: context => {
    const { formCode, field } = context.fields;
    const options = forms[formCode]?.[field] ?? refuse(`没有${formCode}的${field}`);
    return { data: options(context).map(([code, name]) => ({ code, name })) };
  },
});
