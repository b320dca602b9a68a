import { useAnswer } from '../../../core/frames/useAnswer';
import { useStoreState } from '../../../core/store';

/**
 * Loads data of the shop for which the app is signed in, whenever the page is shown. Data of another shop
 * is never shown.
 */
export function useShopAnswer<Answer>(name: string, load: () => Promise<Answer>) {
  const msid = useStoreState(({ userModel }) => userModel.shopMsid);
  return useAnswer(msid && `${msid} ${name}`, load, { reloadOnShow: true });
}
