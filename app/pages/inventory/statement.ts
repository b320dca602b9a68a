import { terminal } from '../../api';
import type { Id } from '../../api/records/common';
import { orSay } from '../../ComponentLibrary';
import { session } from '../../core/store';

/** A month of the dealer's goods in a shared warehouse. */
export interface StockStatement {
  rowId: Id;
  sheetNo: string;
  /** 2: the dealer has to confirm it; "A": both have agreed. */
  statusFlag: Id;
  whName?: string;
  periodEndDate?: string;
  publicDate?: string;
  customerCode?: string;
  customerName?: string;
  /** With whom it is agreed on, by which of its centres, and about what. */
  rsUnitName?: string;
  fscName?: string;
  prfcName?: string;
}

interface Balance {
  prfcName?: string;
  /** What there was, came, left, and is; and what there is once it was agreed on. */
  qcStock?: Id;
  tcInStock?: Id;
  tcOutStock?: Id;
  qmStock?: Id;
  adjustQmStock?: Id;
}

interface ModelBalance extends Balance {
  mastnName?: string;
  modelName?: string;
  colorname?: string;
  wmrBatch?: string;
}

export const isDone = ({ flag }: { flag?: Id }) => Number(flag) === 200;

export async function balancesIn({ rowId: sheetId }: Partial<StockStatement>) {
  const { result } = await terminal('doListKcSheetDetails', { sheetId });
  const { rsKcPrfcNums: families = [], rsKcSheetDetails: models = [] } = result ?? {};
  return { families, models } as { families: Balance[]; models: ModelBalance[] };
}

/** The address of the page on which it is sealed. */
export async function sealingPage({ rowId: sheetId }: Partial<StockStatement>): Promise<string> {
  const { msg } = await terminal(
    'signKcSheetSsq',
    { sheetId, customerCode: session().customer?.customerCode },
    { ok: isDone },
  ).catch(orSay('系统异常，请稍后重试'));
  return msg;
}
