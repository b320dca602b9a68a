/** A back end without such a record answers with nothing: the page says so, and offers a retry. */
export function mustExist<T>(record: T): NonNullable<T> {
  if (record === undefined || record === null) throw new Error('没有找到该记录');
  return record;
}
