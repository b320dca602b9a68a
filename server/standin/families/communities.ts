import { main, page, refuse, terminal, terminalAnswer } from '../kit';
import type { World } from '../world';
import { checkIn, type House, resultsOf, type Task, tasksOf } from '../world/communities';
import { percent, wan } from '../world/figures';

const sum = (figures: number[]) => figures.reduce((all, one) => all + one, 0);

/** The results of some tasks together, the merchant's own and the guides'. */
function progress(world: World, tasks: Task[]) {
  const reached = tasks.map(({ taskId }) => resultsOf(world, taskId));
  const figures = (of: 'guests' | 'sales') => ({
    own: sum(reached.map(one => one[of])),
    guides: sum(tasks.map(({ guided }) => guided?.[of] ?? 0)),
    target: sum(tasks.map(task => task[of])),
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

/** The same results under other names, which communities and their tasks use. */
function finished(world: World, tasks: Task[]) {
  const { guestNum, scaleGuest, salesNum, scaleSales, ...others } = progress(world, tasks);
  return {
    ...others,
    finishGuestNum: guestNum,
    guestNumRate: scaleGuest,
    finishSalesNum: salesNum,
    salesNumRate: scaleSales,
  };
}

const named = ({ taskId, name: taskName, own, beginTime, endTime }: Task) => ({
  taskId,
  taskName,
  beginTime,
  endTime,
  isSpecialTask: own ? 1 : 0,
});

const houseOf = (world: World, { customerId, district, ...house }: House) => {
  const running = tasksOf(world, customerId, true, house.id);
  const over = tasksOf(world, customerId, false, house.id);
  const own = world.stores.filter(store => store.customerId === customerId);
  const shop = own.find(({ countyName }) => countyName === district) ?? own[0];
  return {
    ...house,
    ...finished(world, [...running, ...over]),
    status: running.length ? 1 : over.length ? 2 : 0,
    taskNum: running.length + over.length,
    provinceCode: shop?.provinceCode,
    provinceName: shop?.provinceName,
    cityCode: shop?.cityCode,
    cityName: shop?.cityName,
    districtCode: shop?.countyCode,
    districtName: shop?.countyName,
  };
};

/** How dealers look for customers in residential communities. */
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
                ...named(task),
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
          ...finished(world, tasks),
          taskList: tasks.map(task => ({ ...named(task), ...finished(world, [task]) })),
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
      return terminalAnswer();
    },
  }),
];
