import { notice } from '../../../ComponentLibrary';
import { NoAnswer } from '../../../core/request';

/**
 * True once a new password is set. When no answer came it may count already, which only a sign-in
 * shows: the user is told so.
 */
export async function setPassword(sent: Promise<unknown>): Promise<boolean> {
  try {
    await sent;
    return true;
  } catch (failure) {
    if (!(failure instanceof NoAnswer)) throw failure;
    await notice('没有收到答复，新密码可能已经生效，请用新密码登录试试');
    return false;
  }
}
