import type { RefObject } from 'react';
import { MainApiClient as api, ask, dms } from '../../api';
import type { MakerOrder, SigningContract } from '../../api/records/orders';
import { askForm } from '../../components/screen/askForm';
import type { Field } from '../../components/screen/form/fields';
import { validateIdCard } from '../../core/CommonUtils';
import { Toast } from '../../core/kit';
import { session } from '../../core/store';
import { offerAutoSigning } from './autoSigning';
import { itemIds, type LadingSource, makerLines } from './ladingLines';

/** Who picks up the goods, and with which car. */
interface Carrier {
  carName: string;
  carId: string;
  carPhone: string;
  carNumber: string;
}

export const noCarrier: Carrier = { carName: '', carId: '', carPhone: '', carNumber: '' };

const requiredField = (
  label: string,
  key: keyof Carrier,
  more: Pick<Field<Carrier>, 'rules'> = {},
): Field<Carrier> => ({
  kind: 'text',
  label,
  key,
  placeholder: '请输入',
  required: `请输入${label}！`,
  ...more,
});

const fields = [
  requiredField('提货人姓名', 'carName'),
  requiredField('提货人身份证号', 'carId', {
    rules: [[({ carId }) => !validateIdCard(carId), '请输入正确格式的身份证号！']],
  }),
  requiredField('提货人手机号', 'carPhone'),
  requiredField('提货人车牌号', 'carNumber'),
];

const hint = '温馨提示：分销商需待上级代理授权后完成签署；\n代理商和直营商可直接完成签署。';

function requestLading(
  source: LadingSource,
  documents: object[],
  carrier: Carrier,
): Promise<SigningContract> {
  const { account, customer } = session();
  const judgement = { ok: [0], otherwise: '签署失败' };
  if (source !== 'O')
    return dms(
      'createLadingContract',
      { ...carrier, itemIds: itemIds(source, documents), orderFrom: source },
      judgement,
    );
  const signer = { bossPhone: account?.mobile, fullName: customer?.customerName };
  return ask(
    api.orderLadingContract_sendLadingContractnd_POST,
    { type: '1', ...signer, ...carrier, order: makerLines(documents as MakerOrder[]) },
    judgement,
  );
}

/** Asks for the carrier, then creates the power of attorney. Undefined if the user cancels. */
export async function createLading(
  source: LadingSource,
  documents: object[],
  carrier: RefObject<Carrier>,
): Promise<SigningContract | undefined> {
  let contract: SigningContract | undefined;
  await askForm('自提委托书信息', {
    fields,
    initial: carrier,
    note: source === 'D' ? undefined : hint,
    async send(values) {
      contract = await requestLading(source, documents, values);
    },
  });
  return contract;
}

/** Type 0 is a dealer's first signature: the dealer is offered to have it done automatically from now on. */
export async function finishLading(
  source: LadingSource,
  { type, contractId, data }: SigningContract,
) {
  const types = [source === 'O' ? type : undefined, data?.type];
  if (types.some(value => `${value}` === '0'))
    await offerAutoSigning(contractId || data?.contractId);
  else Toast.success('签署成功');
}

/**
 * Signs one power of attorney for all goods that are picked up from these documents. Returns true
 * once it is signed, or its signature is requested. The carrier's details stay in the ref for the
 * next time.
 */
export async function signLading(
  source: LadingSource,
  documents: object[],
  carrier: RefObject<Carrier> = { current: noCarrier },
): Promise<boolean> {
  const contract = await createLading(source, documents, carrier);
  if (!contract) return false;
  await finishLading(source, contract);
  return true;
}
