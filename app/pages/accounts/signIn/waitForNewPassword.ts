import { notice } from '../../../ComponentLibrary';
import { outcome, UnknownResult } from '../../../core/outcome';

/**
 * Waits for a request that saves a new password. If its answer is lost, the user is asked to try
 * the new password, and the result is false.
 */
export async function waitForNewPassword(request: Promise<unknown>): Promise<boolean> {
  try {
    await outcome(() => request, '没有收到答复，新密码可能已经生效，请用新密码登录试试');
    return true;
  } catch (failure) {
    if (!(failure instanceof UnknownResult)) throw failure;
    await notice(failure.message);
    return false;
  }
}
