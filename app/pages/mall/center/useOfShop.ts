import { mall } from '../../../api';
import type { AnswerOf, MallAnswers } from '../../../api/operationAnswers';
import type { MallService } from '../../../api/operations';
import { useAnswer } from '../../../core/frames/useAnswer';
import { useStoreState } from '../../../core/store';

/**
 * What the mall says of the shop for which the app is signed in, asked anew whenever the page is shown.
 * What it said of another shop is never shown.
 */
export function useOfShop<Service extends MallService>(
  service: Service,
  fields: Parameters<typeof mall>[1],
) {
  const msid = useStoreState(({ userModel }) => userModel.shopMsid);
  const about = msid && `${msid} ${service}`;
  return useAnswer<AnswerOf<MallAnswers, Service>>(about, () => mall(service, fields), {
    fresh: true,
  });
}
