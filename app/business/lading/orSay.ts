import { Refused } from '../../core/Refused';

/** For a failed request: the answer's own reason, or these words. */
export const orSay = (words: string) => (failure: { msg?: unknown }) => {
  throw new Refused((typeof failure.msg === 'string' && failure.msg) || words);
};
