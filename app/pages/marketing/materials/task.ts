import type { MaterialLine, MaterialTask } from '../../../api/records/materials';
import { isOne } from '../../../core/CommonUtils';

/** A line with the user's entries. */
export interface TaskLine extends MaterialLine {
  quantity: number;
  metres: string;
  length: string;
  width: string;
}

/** Form values of a task. */
export type OpenedTask<Task extends MaterialTask> = Omit<Task, 'detailList'> & {
  isReadOnly: boolean;
  detailList: TaskLine[];
};

export const isByLength = ({ unit }: MaterialLine) => unit === '米(M)';
export const isByArea = ({ unit }: MaterialLine) => unit === '平方米(M2)';

/** The remark as it is sent, with the size of a piece at its end. */
export function sizeRemark(line: TaskLine): string {
  const { remark = '', submitQuantity = 0 } = line;
  if (isByLength(line)) return `${remark} {米数${line.metres || 0}*数量${submitQuantity}}`;
  if (isByArea(line))
    return `${remark} {长${line.length || 0}*宽${line.width || 0}*数量${submitQuantity}}`;
  return remark;
}

/** Separates the size at the end of a stored remark from the remark. */
function readRemark(line: MaterialLine): Partial<TaskLine> {
  const { remark = '' } = line;
  const size = / \{[^ ]*$/.exec(remark);
  if (!size || !(isByLength(line) || isByArea(line))) return {};
  const [first = '0', second = '0'] = size[0].match(/[\d.]+/g) ?? [];
  return {
    remark: remark.slice(0, size.index),
    ...(isByLength(line) ? { metres: first } : { length: first, width: second }),
  };
}

/** Form values of a task. Submitted tasks are read-only, whatever the page's `type` is. */
export function openTask<Kind extends MaterialTask>(
  task: Kind,
  type: unknown,
  quantityField: 'submitQuantity' | 'receiveQuantity',
): OpenedTask<Kind> {
  const isReadOnly = type === 'hidden' || isOne(task.status);
  const lines = (task.detailList ?? []).map(line => ({
    ...line,
    quantity: Number(line[quantityField]) || 0,
    metres: '0',
    length: '0',
    width: '0',
    ...(!isReadOnly && readRemark(line)),
  }));
  return { ...task, isReadOnly, detailList: lines };
}
