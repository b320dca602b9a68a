import { mall } from '../../../api';
import { useAnswer } from '../../../core/frames/useAnswer';
import { useStoreState } from '../../../core/store';

/**
 * What the mall says of the shop for which the app is signed in, asked anew whenever the page is shown.
 * What it said of another shop is never shown.
 */
export function useOfShop<Answer>(...question: Parameters<typeof mall>) {
  const msid = useStoreState(({ userModel }) => userModel.shopMsid);
  const about = msid && `${msid} ${question[0]}`;
  return useAnswer<Answer>(about, () => mall(...question), { fresh: true });
}
