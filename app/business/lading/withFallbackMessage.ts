import { ShownError } from '../../core/ShownError';

/** For a refused request: the answer's own reason, or these words. */
export const withFallbackMessage = (words: string) => (failure: { msg?: unknown }) => {
  if (!(failure instanceof ShownError)) throw failure;
  throw new ShownError((typeof failure.msg === 'string' && failure.msg) || words);
};
