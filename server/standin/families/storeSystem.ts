import dayjs from 'dayjs';
import { bare, type Context, page, terminalAnswer, terminalPaths } from '../kit';
import { image, text } from '../picture';
import type { World } from '../world';
import { percent, totalsOf } from '../world/figures';
import { evaluationOf, lastYear, rankOf, roomOf, soldIn } from '../world/storeFigures';
import type { Store } from '../world/stores';
import { storeByCode } from '../world/visits';

const storeOf = ({ world, fields }: Pick<Context, 'world' | 'fields'>) =>
  storeByCode(world, fields.storeCode);

/** The staff of a store. One store has none. */
const staffOf = ({ id }: Store) =>
  id % 10 === 3
    ? []
    : [
        { positionName: '店长', name: '周玲', tel: `1380532${`${id}`.slice(-4)}` },
        { positionName: '导购员', name: '高磊', tel: `1390532${`${id}`.slice(-4)}` },
      ];

/** Converts "20260731" to "2026-07-31". */
const dayIn = (text: unknown) => dayjs(`${text}`).format('YYYY-MM-DD');

const storeSales = (context: Context) => {
  const { startDate, endDate, materialGroupCode } = context.fields;
  const period = { from: dayIn(startDate), to: dayIn(endDate) };
  return soldIn(context.world, storeOf(context), period, materialGroupCode);
};

/** A product family in a store: its display, its sales, and the costs of its booth. */
function archive(world: World, store: Store, code: string) {
  const { amount, quantity, upmarket } = totalsOf(soldIn(world, store, lastYear(), code));
  const { area, shown } = roomOf(world, store);
  const paidOn = dayjs().subtract(store.id % 300, 'day');
  return {
    materialGroupName: world.materialGroups.find(group => group.code === code)?.name,
    shopLevelName: amount > 10_000 ? 'A-旗舰店' : 'B-标准店',
    shopArea: area,
    brandCode: store.isExclusiveShop ? '是' : '',
    sample: shown,
    highSample: shown >> 1,
    highProportion: `${percent(upmarket, amount)}%`,
    yearSum: quantity,
    lastPlaceCost: area * 60,
    lastPlaceTime: paidOn.format('YYYY-MM-DD'),
    lastStationCost: area * 40,
    lastStationTime: paidOn.add(9, 'day').format('YYYY-MM-DD'),
  };
}

/** Data of stores in the terminal system. */
export const storeSystemFamily = terminalPaths({
  'GET /app/nearStores/getPwxSessionId.do': ({ account }) =>
    bare({ returnCode: 100, returnData: `session-of-${account.account}` }),
  'GET /app/nearStores/getStoryPersons.do': context => terminalAnswer(staffOf(storeOf(context))),
  'POST /app/base/queryAllMatkl.do': context => {
    const { groups } = storeOf(context);
    return terminalAnswer(
      context.world.materialGroups
        .filter(({ code }) => groups.includes(code))
        .map(({ code, name }) => ({ materialCode: code, materialName: name })),
    );
  },
  'GET /app/nearStores/storeRecordList.do': context => {
    const store = storeOf(context);
    return terminalAnswer(store.groups.map(code => archive(context.world, store, code)));
  },
  'POST /app/nearStores/queryAllStoreSalesQvz.do': context => {
    const { amount, quantity } = totalsOf(storeSales(context));
    return terminalAnswer({ sumSales: quantity, sumPrice: amount });
  },
  'POST /app/nearStores/queryAllStoreSalesDetailQvz.do': context => {
    const lines = storeSales(context);
    const rows = [...new Set(lines.map(({ product }) => product))].map(product => {
      const { amount, quantity } = totalsOf(lines.filter(line => line.product === product));
      const { model: modelCode, group } = product;
      return { modelCode, sumSales: quantity, sumPrice: amount, materialGroupName: group.name };
    });
    return terminalAnswer(page(rows, context.fields).list);
  },
  'GET /app/nearStores/getStoreDetailByMat.do': context => {
    const group = context.world.materialGroups.find(
      ({ code }) => code === context.fields.materialGroupCode,
    );
    return terminalAnswer({
      storePhoto: image(640, 360, '#CFE8E6', text(`${group?.name ?? ''}展区`, 48, '#00807C')),
    });
  },
  'GET /app/nearStores/storeEvaluationChart.do': context =>
    terminalAnswer({
      nextTable: evaluationOf(context.world, storeOf(context), context.fields.materialCode),
    }),
  'POST /app/story-check/custModelShopInfoRank.do': context => {
    const { type, matklCode } = context.fields;
    return terminalAnswer(rankOf(context.world, storeOf(context), type, matklCode));
  },
  'POST /app/story-check/getStoreInspectionRecordListForStore.do': context => {
    const { id } = storeOf(context);
    return terminalAnswer(
      context.world.inspections
        .filter(({ storeId }) => storeId === id)
        .map(({ by: taskUserName, at, failed }) => ({
          taskUserName,
          createDate: at.slice(0, 10),
          title: failed.length ? `${failed.length}项不合格` : '全部合格',
        })),
    );
  },
});
