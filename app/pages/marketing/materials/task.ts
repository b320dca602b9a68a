import type { MaterialLine, MaterialTask } from '../../../api/records/materials';
import { isOne } from '../../../core/CommonUtils';

/** A line with what is entered in it. */
export interface TaskLine extends MaterialLine {
  quantity: number;
  metres: string;
  length: string;
  width: string;
}

/** A task in its form, and whether it is only shown there. */
export type OpenedTask<Kind extends MaterialTask> = Omit<Kind, 'detailList'> & {
  shownOnly: boolean;
  detailList: TaskLine[];
};

export const byMetre = ({ unit }: MaterialLine) => unit === '米(M)';
export const byArea = ({ unit }: MaterialLine) => unit === '平方米(M2)';

/** The remark as it is sent: the size of a piece travels behind it. */
export function remarkOf(line: TaskLine): string {
  const { remark = '', submitQuantity = 0 } = line;
  if (byMetre(line)) return `${remark} {米数${line.metres || 0}*数量${submitQuantity}}`;
  if (byArea(line))
    return `${remark} {长${line.length || 0}*宽${line.width || 0}*数量${submitQuantity}}`;
  return remark;
}

/** The size that stands behind a stored remark, and the remark without it. */
function readRemark(line: MaterialLine): Partial<TaskLine> {
  const { remark = '' } = line;
  const size = / \{[^ ]*$/.exec(remark);
  if (!size || !(byMetre(line) || byArea(line))) return {};
  const [first = '0', second = '0'] = size[0].match(/\d+/g) ?? [];
  return {
    remark: remark.slice(0, size.index),
    ...(byMetre(line) ? { metres: first } : { length: first, width: second }),
  };
}

/** What was handed in is only shown, whatever the page was opened with. */
export function opened<Kind extends MaterialTask>(
  task: Kind,
  type: unknown,
  quantity: 'submitQuantity' | 'receiveQuantity',
): OpenedTask<Kind> {
  const shownOnly = type === 'hidden' || isOne(task.status);
  const lines = (task.detailList ?? []).map(line => ({
    ...line,
    quantity: Number(line[quantity]) || 0,
    metres: '0',
    length: '0',
    width: '0',
    ...(!shownOnly && readRemark(line)),
  }));
  return { ...task, shownOnly, detailList: lines };
}
