/** If a record doesn't exist, back ends answer with nothing. The page then shows this message and a retry. */
export function mustExist<T>(record: T): NonNullable<T> {
  if (record === undefined || record === null) throw new Error('没有找到该记录');
  return record;
}
