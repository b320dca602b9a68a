import { terminal } from '../../api';
import type { Id } from '../../api/records/common';
import type { ModelBalance, StockBalance, StockStatement } from '../../api/records/statements';
import { session } from '../../core/store';

export const isAccepted = ({ flag }: { flag?: Id }) => Number(flag) === 200;

export async function loadBalances({ rowId: sheetId }: Partial<StockStatement>) {
  const { result } = await terminal('doListKcSheetDetails', { sheetId });
  const { rsKcPrfcNums: families = [], rsKcSheetDetails: models = [] } = result ?? {};
  return { families, models } as { families: StockBalance[]; models: ModelBalance[] };
}

export async function loadSealingUrl({ rowId: sheetId }: Partial<StockStatement>): Promise<string> {
  const { msg } = await terminal(
    'signKcSheetSsq',
    { sheetId, customerCode: session().customer?.customerCode },
    { ok: isAccepted, otherwise: '系统异常，请稍后重试' },
  );
  return msg;
}
