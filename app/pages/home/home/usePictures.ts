import { MainApiClient as api, ask } from '../../../api';
import { useAnswer } from '../../../core/frames/useAnswer';
import { useStoreState } from '../../../core/store';

export interface ShownPicture {
  /** A file of the picture host's gallery. */
  imgName: string;
  /** The page that the picture links to. */
  url?: string;
}

/** Loads the maker's pictures for the top of the home tab. */
export function usePictures() {
  const token = useStoreState(({ userModel }) => userModel.ssoLoginToken);
  return useAnswer<ShownPicture[]>(token, async () => {
    const pictures = await ask(api.indexnd_POST, { ly: 2 });
    return pictures ?? [];
  });
}
