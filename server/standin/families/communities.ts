import { bare, main, page, refuse, terminal, terminalAnswer } from '../kit';
import type { World } from '../world';
import { checkIn, type House, resultsOf, type Task, tasksOf } from '../world/communities';
import { percent, sum, wan } from '../world/figures';

/** The total results of some tasks, from the merchant and from shop guides. */
function progress(world: World, tasks: Task[]) {
  const results = tasks.map(({ taskId }) => resultsOf(world, taskId));
  const figures = (measure: 'guests' | 'sales') => ({
    own: sum(results.map(figure => figure[measure])),
    guides: sum(tasks.map(({ guided }) => guided?.[measure] ?? 0)),
    target: sum(tasks.map(task => task[measure])),
  });
  const guests = figures('guests');
  const sales = figures('sales');
  return {
    haveGuide: tasks.some(({ guided }) => guided) ? 1 : 0,
    guestNum: guests.own,
    guestNumXTY: guests.guides,
    targetGuestNum: guests.target,
    scaleGuest: percent(guests.own + guests.guides, guests.target),
    salesNum: wan(sales.own),
    salesNumXTY: wan(sales.guides),
    targetSalesNum: wan(sales.target),
    scaleSales: percent(sales.own + sales.guides, sales.target),
  };
}

/** The same results with the field names of communities and their tasks. */
function finishedFields(world: World, tasks: Task[]) {
  const { guestNum, scaleGuest, salesNum, scaleSales, ...others } = progress(world, tasks);
  return {
    ...others,
    finishGuestNum: guestNum,
    guestNumRate: scaleGuest,
    finishSalesNum: salesNum,
    salesNumRate: scaleSales,
  };
}

const taskFields = ({ name: taskName, own, beginTime, endTime }: Task) => ({
  taskName,
  beginTime,
  endTime,
  isSpecialTask: own ? 1 : 0,
});

const houseOf = (world: World, { customerId, district, ...house }: House) => {
  const runningTasks = tasksOf(world, customerId, true, house.id);
  const pastTasks = tasksOf(world, customerId, false, house.id);
  const stores = world.stores.filter(store => store.customerId === customerId);
  const shop = stores.find(({ countyName }) => countyName === district) ?? stores[0];
  return {
    ...house,
    ...finishedFields(world, [...runningTasks, ...pastTasks]),
    status: runningTasks.length ? 1 : pastTasks.length ? 2 : 0,
    taskNum: runningTasks.length + pastTasks.length,
    provinceCode: shop?.provinceCode,
    provinceName: shop?.provinceName,
    cityCode: shop?.cityCode,
    cityName: shop?.cityName,
    districtCode: shop?.countyCode,
    districtName: shop?.countyName,
  };
};

/** Tasks for finding customers in residential communities. */
export const communityFamily = [
  ...main({
    'GET /compassHouseTask/showProgress.nd': ({ world, account }) => ({
      data: progress(world, tasksOf(world, account.customerId, true)),
    }),
    'GET /compassHouseTask/findTaskList.nd': ({ world, account }) => {
      const tasks = tasksOf(world, account.customerId, true);
      const houses = world.communities.houses.filter(({ id }) =>
        tasks.some(({ houseId }) => houseId === id),
      );
      return {
        data: houses.map(({ id: houseId, houseName }) => ({
          houseId,
          houseName,
          taskList: tasks
            .filter(task => task.houseId === houseId)
            .map(task => {
              const shop = world.stores.find(({ id }) => id === task.shopId);
              const { targetSalesNum: targetSales, ...figures } = progress(world, [task]);
              return {
                taskId: task.taskId,
                ...taskFields(task),
                ...figures,
                targetSales,
                shopId: task.shopId,
                shopCode: shop?.code,
                shopName: shop?.name,
              };
            }),
        })),
      };
    },
    'GET /compassHouse/list.nd': ({ world, account, fields }) => {
      const { searchStr = '', status = '' } = fields;
      const rows = world.communities.houses
        .filter(({ customerId }) => customerId === account.customerId)
        .filter(({ id, houseName }) =>
          [
            houseName,
            ...world.communities.tasks
              .filter(({ houseId }) => houseId === id)
              .map(({ name }) => name),
          ]
            .join()
            .includes(searchStr),
        )
        .map(house => houseOf(world, house))
        .filter(house => status === '' || `${house.status}` === `${status}`);
      const { list, totalPage: totalPages } = page(rows, fields);
      return { list, totalPages };
    },
    'GET /compassHouse/info.nd': ({ world, fields }) => {
      const house = world.communities.houses.find(({ id }) => `${id}` === `${fields.id}`);
      if (!house) return refuse('小区不存在');
      const tasks = tasksOf(world, house.customerId, `${fields.status}` !== '2', house.id);
      return {
        data: {
          ...houseOf(world, house),
          ...finishedFields(world, tasks),
          taskList: tasks.map(task => ({ ...taskFields(task), ...finishedFields(world, [task]) })),
        },
      };
    },
  }),
  ...terminal({
    getAllCommunityCheckInRecord: ({ world, fields }) =>
      terminalAnswer(
        world.communities.checkIns.filter(({ taskId }) => `${taskId}` === `${fields.taskId}`),
      ),
    addCommunityCheckInRecord: ({ world, fields }) => {
      checkIn(world, fields);
      return bare({ returnCode: 100 });
    },
  }),
];
