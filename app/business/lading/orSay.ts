import { Refused } from '../../core/Refused';

/** For a refused request: the answer's own reason, or these words. */
export const orSay = (words: string) => (failure: { msg?: unknown }) => {
  if (!(failure instanceof Refused)) throw failure;
  throw new Refused((typeof failure.msg === 'string' && failure.msg) || words);
};
