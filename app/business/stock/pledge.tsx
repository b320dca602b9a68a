import { MainApiClient as api, ask, raw, terminal } from '../../api';
import type { Field } from '../../components/screen/form/fields';
import { sleep } from '../../core/CommonUtils';
import { Toast } from '../../core/kit';
import { NavigationService } from '../../core/NavigationService';
import { quietly } from '../../core/request/requestQueue';
import { session } from '../../core/store';

/** Goods that were pledged for a loan only leave the warehouse with the dealer's consent. */
export interface Pledge {
  pledged: boolean;
  agreed: boolean;
}

async function isPledged() {
  const mdmCode = session().customer?.customerCode;
  const [{ msg }, loans] = await Promise.all([
    terminal('queryDeliveryAmountFind', { mdmCode }, raw),
    ask(api.comm_sysconfignd_GET, { key: 'QD_OPEN_SMALL_LOANS' }),
  ]);
  if (msg !== 'true' && msg !== 'false') Toast.fail(msg);
  return msg === 'true' && loans === 'Y';
}

/** How long a form waits for the answer, in milliseconds. */
const timeout = 10_000;

/** Initial values of a form. If the loan can't be looked up, no consent is requested. */
export const loadPledge = async (): Promise<Pledge> => ({
  pledged: !!(await Promise.race([quietly(isPledged).catch(() => false), sleep(timeout)])),
  agreed: true,
});

export const pledgeField = <V extends Pledge>(): Field<V> => ({
  kind: 'agreement',
  key: 'agreed',
  section: '',
  label: '我已阅读并同意如下：贷款存续期间，出质物明细以澜岳岚隼系统中确认的质物明细为准。',
  document: { name: '《查看质物明细》', open: () => NavigationService.navigate('Inventory') },
  shown: ({ pledged }) => pledged,
  required: '请勾选质物明细',
});
