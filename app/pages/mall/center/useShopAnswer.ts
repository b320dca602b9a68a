import { mall } from '../../../api';
import type { AnswerOf, MallAnswers } from '../../../api/operationAnswers';
import type { MallService } from '../../../api/operations';
import { useAnswer } from '../../../core/frames/useAnswer';
import { useStoreState } from '../../../core/store';

/**
 * Loads data of the shop for which the app is signed in, whenever the page is shown. Data of another shop
 * is never shown.
 */
export function useShopAnswer<Service extends MallService>(
  service: Service,
  fields: Parameters<typeof mall>[1],
) {
  const msid = useStoreState(({ userModel }) => userModel.shopMsid);
  const key = msid && `${msid} ${service}`;
  return useAnswer<AnswerOf<MallAnswers, Service>>(key, () => mall(service, fields), {
    reloadOnShow: true,
  });
}
