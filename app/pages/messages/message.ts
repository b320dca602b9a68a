import type { DealerMessage } from '../../api/records/messages';
import { parseJson } from '../../core/request';

export const isOpenMessage = ({ status }: DealerMessage) => `${status}` === '0';

export type SourceData = Record<string, string | undefined>;

/** More data about the message's record. Empty if `sourceUrl` isn't JSON. */
export function sourceOf({ sourceUrl }: DealerMessage): SourceData {
  const source = parseJson(sourceUrl);
  return source instanceof Object ? source : {};
}
