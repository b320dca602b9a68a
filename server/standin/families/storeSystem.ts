import dayjs from 'dayjs';
import { type Context, inspection, page, terminalAnswer } from '../kit';
import { image, text } from '../picture';
import type { World } from '../world';
import { percent, totalsOf } from '../world/figures';
import { evaluationOf, lastYear, rankOf, roomOf, soldIn } from '../world/storeFigures';
import type { Store } from '../world/stores';
import { storeByCode } from '../world/visits';

const storeOf = ({ world, fields }: Pick<Context, 'world' | 'fields'>) =>
  storeByCode(world, fields.storeCode);

/** The staff of a store; for one store the maker doesn't know it yet. */
const staffOf = ({ id }: Store) =>
  id % 10 === 3
    ? []
    : [
        { positionName: '店长', name: '周玲', tel: `1380532${`${id}`.slice(-4)}` },
        { positionName: '导购员', name: '高磊', tel: `1390532${`${id}`.slice(-4)}` },
      ];

/** "20260731" as the days of this world are written. */
const dayIn = (text: unknown) => dayjs(`${text}`).format('YYYY-MM-DD');

const sold = (ask: Context) => {
  const { startDate, endDate, materialGroupCode } = ask.fields;
  const period = { from: dayIn(startDate), to: dayIn(endDate) };
  return soldIn(ask.world, storeOf(ask), period, materialGroupCode);
};

/** One of the maker's families in a store: its display, its sales, and what was paid for its place. */
function archive(world: World, store: Store, code: string) {
  const { amount, quantity, upmarket } = totalsOf(soldIn(world, store, lastYear(), code));
  const { area, shown } = roomOf(world, store);
  const paid = dayjs().subtract(store.id % 300, 'day');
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
    lastPlaceTime: paid.format('YYYY-MM-DD'),
    lastStationCost: area * 40,
    lastStationTime: paid.add(9, 'day').format('YYYY-MM-DD'),
  };
}

/** The terminal system's data of a store. */
export const storeSystemFamily = inspection({
  'GET /app/nearStores/getPwxSessionId.do': ({ account }) =>
    terminalAnswer(`session-of-${account.account}`),
  'GET /app/nearStores/getStoryPersons.do': ask => terminalAnswer(staffOf(storeOf(ask))),
  'POST /app/base/queryAllMatkl.do': ask => {
    const { groups } = storeOf(ask);
    return terminalAnswer(
      ask.world.materialGroups
        .filter(({ code }) => groups.includes(code))
        .map(({ code, name }) => ({ materialCode: code, materialName: name })),
    );
  },
  'GET /app/nearStores/storeRecordList.do': ask => {
    const store = storeOf(ask);
    return terminalAnswer(store.groups.map(code => archive(ask.world, store, code)));
  },
  'POST /app/nearStores/queryAllStoreSalesQvz.do': ask => {
    const { amount, quantity } = totalsOf(sold(ask));
    return terminalAnswer({ sumSales: quantity, sumPrice: amount });
  },
  'POST /app/nearStores/queryAllStoreSalesDetailQvz.do': ask => {
    const lines = sold(ask);
    const rows = [...new Set(lines.map(({ product }) => product))].map(product => {
      const { amount, quantity } = totalsOf(lines.filter(line => line.product === product));
      const { model: modelCode, group } = product;
      return { modelCode, sumSales: quantity, sumPrice: amount, materialGroupName: group.name };
    });
    return terminalAnswer(page(rows, ask.fields).list);
  },
  'GET /app/nearStores/getStoreDetailByMat.do': ask => {
    const group = ask.world.materialGroups.find(
      ({ code }) => code === ask.fields.materialGroupCode,
    );
    return terminalAnswer({
      storePhoto: image(640, 360, '#CFE8E6', text(`${group?.name ?? ''}展区`, 48, '#00807C')),
    });
  },
  'GET /app/nearStores/storeEvaluationChart.do': ask =>
    terminalAnswer({ nextTable: evaluationOf(ask.world, storeOf(ask), ask.fields.materialCode) }),
  'POST /app/story-check/custModelShopInfoRank.do': ask => {
    const { type, matklCode } = ask.fields;
    return terminalAnswer(rankOf(ask.world, storeOf(ask), type, matklCode));
  },
  'POST /app/story-check/getStoreInspectionRecordListForStore.do': ask => {
    const { id } = storeOf(ask);
    return terminalAnswer(
      ask.world.inspections
        .filter(({ storeId }) => storeId === id)
        .map(({ by: taskUserName, at, failed }) => ({
          taskUserName,
          createDate: at.slice(0, 10),
          title: failed.length ? `${failed.length}项不合格` : '全部合格',
        })),
    );
  },
});
