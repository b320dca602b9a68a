import { dms } from '../../api';

/** Pictures of what the receiver signed. */
export async function receiptsOf(documentNum: string): Promise<string[]> {
  const { data } = await dms('toOmsView', { documentNum });
  return Array.isArray(data) ? data : [];
}
