import { MainApiClient as api, ask } from '../../../api';
import { type Check, Toast } from '../../../ComponentLibrary';
import type { RequestOptions } from '../../../core/request';

/** Only the length is checked here: whether the number exists shows when the message is sent. */
export const phoneChecks: Check<string>[] = [
  [phone => !phone, '请输入手机号'],
  [phone => phone.length !== 11, '手机号不正确'],
];

interface CodeRequest {
  account: string;
  phone: string;
  /** What the code is for: "2" signs in, "3" completes a first login, "4" recovers a password. */
  msgType: '2' | '3' | '4';
  loginType?: string;
}

/** Sends a code to the phone of an account. */
export async function sendCode(wanted: CodeRequest, headers?: RequestOptions['headers']) {
  await ask(
    api.getMsmByPhonend_GET,
    { loginType: undefined, ...wanted },
    { ok: ({ status }) => String(status) === 'true', options: { headers } },
  );
  Toast.success('短信发送成功');
}
