import type { DealerMessage } from '../../api/records/messages';
import { parseJson } from '../../core/request';

export const isOpenMessage = ({ status }: DealerMessage) => `${status}` === '0';

export type Source = Record<string, string | undefined>;

/** What more is told about its record; nothing where that is no record itself. */
export function sourceOf({ sourceUrl }: DealerMessage): Source {
  const source = parseJson(sourceUrl);
  return source instanceof Object ? source : {};
}
