/*
 * Gives each customer who buys from the maker a history of display material tasks and takes in the
 * quantities that the dealer reports. Seeding needs the customers and the message lists to exist
 * already, since it also adds to-dos. A to-do carries the task's `id`, while the app names a task
 * by its `taskId`. Submitting finds the task by `taskId`, stores the quantities and, on the final
 * submission, uses `id` to close the to-do.
 */
import { day, daysAgo, timeIn } from '../dates';
import { refuse } from '../kit';
import { addToWorld, type World } from './';
import type { Account } from './accounts';
import { addTodo, markDone } from './messages';

/** Display material for a store: the order from a plan ("plan"), or a delivery. */
interface MaterialTask {
  id: number;
  /** The id that the app sends. */
  taskId: number;
  kind: 'plan' | 'delivery';
  customerId: number;
  code: string;
  name: string;
  begins: string;
  ends: string;
  /** "1": handed in. */
  status: '0' | '1';
  lines: MaterialLine[];
}

interface MaterialLine {
  id: number;
  code: string;
  name: string;
  unit: string;
  /** The number of pieces that were sent. */
  sent: number;
  quantity?: number;
  remark?: string;
}

declare module './' {
  interface World {
    materialTasks: MaterialTask[];
  }
}

const materials = [
  ['ZB1001', '展台灯箱', '个'],
  ['ZB1002', '地贴', '平方米(M2)'],
  ['ZB1003', '围挡布', '米(M)'],
  ['ZB1004', '价签架', '个'],
] as const;

const todos = {
  plan: ['receivingAndReporting', '采购计划待提报', '已发布，请提报数量。'],
  delivery: ['purchasePlanSubmission', '终包物料待收货', '已发货，请确认收货。'],
} as const;

/** Saves the quantities. They can't be changed after they were submitted. */
export function submitMaterialTask(
  world: World,
  { customerId }: Account,
  form: { taskId: unknown; status: unknown; lines: Partial<MaterialLine>[] },
) {
  const task = world.materialTasks.find(
    materialTask =>
      materialTask.customerId === customerId && `${materialTask.taskId}` === `${form.taskId}`,
  );
  if (!task) return refuse('任务不存在');
  if (task.status === '1') refuse('已提交，不能修改');
  for (const line of task.lines) {
    const sentLine = form.lines.find(({ id }) => id === line.id);
    // A line absent from the form gives NaN, which fails this negated test just as -1 does; 0
    // passes.
    if (!(Number(sentLine?.quantity) >= 0)) refuse('数量不正确');
    if (task.kind === 'delivery' && Number(sentLine?.quantity) > line.sent)
      refuse('收货数量不能大于发货数量');
    Object.assign(line, sentLine);
  }
  // Any status but "1" keeps the task open, so its quantities can be sent again.
  task.status = `${form.status}` === '1' ? '1' : '0';
  if (task.status === '1') markDone(world, todos[task.kind][0], task.id);
}

addToWorld('materialTasks', world =>
  world.customers
    .filter(({ buysFrom }) => buysFrom.includes('maker'))
    .flatMap(({ id: customerId }) =>
      Array.from({ length: 24 }, (_, index): MaterialTask => {
        // Plans and deliveries alternate, so tasks 0 and 1 are a plan and a delivery that share a
        // season's name.
        const kind = index % 2 ? 'delivery' : 'plan';
        const [id, taskId] = [world.nextId(), world.nextId()];
        const name = `${['春季', '五一', '旺季', '国庆'][(index >> 1) % 4]}终包物料`;
        const [targetUrl, title, content] = todos[kind];
        // The first four tasks stay open, but just the first two get a to-do.
        const status = index > 3 ? '1' : '0';
        if (index < 2) {
          addTodo(world, customerId, {
            group: '102005',
            targetUrl,
            title,
            content: `${name}${content}`,
            sourceId: `${id}`,
            date: timeIn(world, -26 - index),
          });
        }
        // A task lasts 14 days: task 0 began 2 days ago and ends in 12, while task 2 ended 6 days
        // ago. Open deliveries have no quantity yet; those handed in received exactly what was
        // sent.
        return {
          id,
          taskId,
          kind,
          customerId,
          name,
          status,
          code: `${kind === 'plan' ? 'CG' : 'FH'}${id}`,
          begins: day(daysAgo(index * 9 + 2)),
          ends: day(daysAgo(index * 9 - 12)),
          lines: materials.map(([code, material, unit], index) => ({
            id: world.nextId(),
            code,
            name: material,
            unit,
            sent: 4 + index * 2,
            quantity: kind === 'plan' ? 2 + index : status === '1' ? 4 + index * 2 : undefined,
          })),
        };
      }),
    ),
);
