import { notice } from '../../../ComponentLibrary';
import { outcome, UnknownResult } from '../../../core/outcome';

/**
 * True once a new password is set. When no answer came it may count already, which only a sign-in
 * shows: the user is told so.
 */
export async function setPassword(sent: Promise<unknown>): Promise<boolean> {
  try {
    await outcome(() => sent, '没有收到答复，新密码可能已经生效，请用新密码登录试试');
    return true;
  } catch (failure) {
    if (!(failure instanceof UnknownResult)) throw failure;
    await notice(failure.message);
    return false;
  }
}
