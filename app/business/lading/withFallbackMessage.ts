import { BackendRefusal } from '../../core/request';
import { ShownError } from '../../core/ShownError';

/** For refused requests: throws the answer's own reason, or else this message. */
export const withFallbackMessage = (message: string) => (failure: { msg?: unknown }) => {
  if (!(failure instanceof BackendRefusal)) throw failure;
  throw new ShownError((typeof failure.msg === 'string' && failure.msg) || message);
};
