import { type Context, type Fields, main, page } from '../kit';
import type { World } from '../world';
import { submitMaterialTask } from '../world/materialTasks';

type Task = World['materialTasks'][number];

/** Returns only rows, because this back end sends no count. */
function matchingTasks({ world, account, fields }: Context, kind: Task['kind']) {
  const tasks = world.materialTasks.filter(
    task =>
      task.customerId === account.customerId &&
      task.kind === kind &&
      (!fields.id || `${fields.id}` === `${task.id}`) &&
      ['', task.status].includes(`${fields.status ?? ''}`) &&
      (!fields.submitDateBegin || task.begins >= fields.submitDateBegin.slice(0, 10)) &&
      (!fields.endDateEnd || task.ends <= fields.endDateEnd.slice(0, 10)),
  );
  return page(tasks, { pageNo: fields.page, pageSize: fields.rows }).list;
}

const headOf = ({ id, taskId, code, name, status }: Task) => ({ id, taskId, code, name, status });

/** Display material for stores: orders and deliveries. */
export const materialTaskFamily = main({
  'POST /pms/pmsApi/pmsShopPlanShopPageQuery.nd': context => ({
    data: matchingTasks(context, 'plan').map(task => ({
      ...headOf(task),
      submitDate: task.begins,
      endDate: task.ends,
      submitUser: task.status === '1' ? { realName: '周海' } : null,
      detailList: task.lines.map(({ quantity, sent, ...line }) => ({
        ...line,
        submitQuantity: quantity,
      })),
    })),
  }),
  'POST /pms/pmsApi/omsShopDeliveryShopPageQuery.nd': context => ({
    data: matchingTasks(context, 'delivery').map(task => ({
      ...headOf(task),
      deliveryDate: task.begins,
      purchaseOrg: { name: '澜岳终端采购部' },
      supplier: { name: '青岛展宏展示有限公司' },
      detailList: task.lines.map(({ quantity, sent, ...line }) => ({
        ...line,
        deliveryQuantity: sent,
        receiveQuantity: quantity,
      })),
    })),
  }),
  ...Object.fromEntries(
    ['pmsShopPlanShopSubmit', 'omsShopDeliveryShopReceive'].map(name => [
      `POST /pms/pmsApi/${name}.nd`,
      ({ world, account, fields: { id, status, detailList } }: Context) => {
        submitMaterialTask(world, account, { taskId: id, status, lines: detailList as Fields[] });
        return { success: true, msg: '成功' };
      },
    ]),
  ),
});
