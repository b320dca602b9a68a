import { inMallSession, loadMallStatus } from '../../../ComponentLibrary';
import { useAnswer } from '../../../core/frames/useAnswer';
import { session, useStoreState } from '../../../core/store';

/**
 * Loads data of the shop for which the app is signed in, whenever the page is shown. Data of another shop
 * is never shown.
 */
export function useShopAnswer<Answer>(name: string, load: () => Promise<Answer>) {
  const msid = useStoreState(({ userModel }) => userModel.shopMsid);
  const answer = useAnswer(msid && `${msid} ${name}`, load, { reloadOnShow: true });
  return {
    ...answer,
    async reload() {
      await inMallSession(loadMallStatus).catch(() => {});
      // In a new session everything is loaded again anyway.
      if (session().shopMsid === msid) await answer.reload();
    },
  };
}
