import { MainApiClient as api, ask } from '../../../api';
import { type Check, Toast } from '../../../ComponentLibrary';
import type { RequestOptions } from '../../../core/request';

/** Only checks the length: sending the message shows whether the number exists. */
export const phoneChecks: Check<string>[] = [
  [phone => !phone, '请输入手机号'],
  [phone => phone.length !== 11, '手机号不正确'],
];

interface CodeRequest {
  account: string;
  phone: string;
  /** Purpose of the code: "2" sign-in, "3" first login, "4" forgotten password. */
  msgType: '2' | '3' | '4';
  loginType?: string;
}

export async function sendCode(request: CodeRequest, headers?: RequestOptions['headers']) {
  await ask(
    api.getMsmByPhonend_GET,
    { loginType: undefined, ...request },
    { ok: ({ status }) => String(status) === 'true', options: { headers } },
  );
  Toast.success('短信发送成功');
}
