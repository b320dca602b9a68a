import { day, isWithin } from '../dates';
import { type Context, dms, type Fields, main, page, refuse, terminal } from '../kit';
import { customerOf } from '../world/accounts';
import {
  cancelRequest,
  checkMachine,
  type Display,
  isRemoved,
  isShown,
  putOnDisplay,
  removeDisplays,
  requestDisplay,
  stateCodeOf,
  storeOf,
} from '../world/displays';
import { salesOf } from '../world/orders';
import { productOf } from '../world/products';
import { regionOf } from '../world/regions';
import { type Repair, ranges, stateOf } from '../world/repairs';
import { fileAt } from './uploads';

/** An uploaded picture is identified by its name. */
function pictureOf({ origin }: Context, { picture = '' }: Display) {
  const [, id] = /^(\d+)\.jpg$/.exec(picture) ?? [];
  return id ? fileAt(origin, id) : picture || null;
}

/** A line of a work order about a machine on display. */
function lineOf(ask: Context, display: Display) {
  const { world } = ask;
  const { model, group, org } = productOf(world, display.productId);
  const store = world.stores.find(({ id }) => id === display.storeId);
  const state = stateCodeOf(world, display);
  const reported = world.repairs.some(({ displayId }) => displayId === display.id);
  return {
    workOrderDetailNo: display.code,
    sourceStockId: display.id,
    fgsCode: org.code,
    modeName: model,
    baseMatklName: group.name,
    productId: display.productId,
    machineSn: display.machineSn,
    storeOrderStatus: state,
    errMsg: display.why ?? null,
    storeCode: store?.code,
    storeName: store?.name,
    storeKdvCode: store?.kdvCode,
    ...regionOf(store?.townCode),
    address: store?.address,
    isYjDown: display.leaving ? 'T' : 'F',
    isEnjoyPolicy: display.subsidised ? 'T' : 'F',
    qvzSyStartDate: display.from,
    qvzSyEndDate: display.until,
    yjCheckPicture: `${display.code}.png`,
    yjCheckPictureHref: pictureOf(ask, display),
    kdvOrderCode: display.direct ? null : `CK${display.id}`,
    button: reported ? 2 : Number(state === 'YWC' && !display.leaving),
  };
}

function linesOf(ask: Context, direct: boolean) {
  const { world, account, fields } = ask;
  const group = world.materialGroups.find(({ code }) => code === fields.matklCode);
  const stores = `${fields.storeCode ?? ''}`.split(',').filter(Boolean);
  const is = (field: string, value: string) => !fields[field] || fields[field] === value;
  return world.displays
    .filter(display => display.customerId === account.customerId && display.direct === direct)
    .filter(display => !isRemoved(world, display))
    .filter(({ productId }) => !group || productOf(world, productId).group.id === group.id)
    .map(display => lineOf(ask, display))
    .filter(line => !stores.length || stores.includes(`${line.storeCode}`))
    .filter(line => `${line.storeName}`.includes(fields.storeName ?? ''))
    .filter(line => line.modeName.includes(fields.modeName ?? ''))
    .filter(line => is('orderStatus', line.storeOrderStatus) && is('isYjDown', line.isYjDown))
    .filter(line => is('isEnjoyPolicy', line.isEnjoyPolicy))
    .filter(line => fields.isEndDate !== 'T' || line.qvzSyEndDate < day());
}

/** Asks to put away display models (2), or to show new ones. */
function submit({ world, account, fields }: Context) {
  const store = storeOf(world, customerOf(world, account), fields.storeCode);
  const lines: Fields[] = fields.modeList;
  if (fields.applyContent === 2)
    removeDisplays(
      world,
      lines.map(line => line.upWorkOrderDetailNo),
    );
  else
    requestDisplay(
      world,
      store,
      lines.map(line => ({
        model: line.modeName,
        machineSn: line.machineSn,
        picture: line.yjCheckPicture,
      })),
    );
  return { code: 200 };
}

/** The maker checks a report before it sends a technician. */
const states = { 待派单: 3, 已派单: 4, 已结单: 5, 已取消: 6, 草稿: 1 };

function repairOf({ world }: Context, repair: Repair) {
  const state = stateOf(world, repair);
  const yjStatus = repair.rejected ? 2 : state === '待派单' ? 1 : states[state];
  const store = world.stores.find(({ id }) => id === repair.storeId);
  const display = world.displays.find(({ id }) => id === repair.displayId);
  const names = ['', '待审批', '审批驳回', '待派单', '已派单', '已结单', '已取消'];
  return {
    yjId: repair.displayId,
    productId: display?.productId,
    productCode: repair.product,
    orgCode: display && productOf(world, display.productId).org.code,
    yjStatus,
    yjStatusName: names[yjStatus],
    shopId: store?.code,
    shopName: store?.name,
    userName: repair.userName,
    userPhone: repair.userPhone,
    userAddress: repair.userAddress,
    ...regionOf(repair.town),
    buyDate: repair.bought,
    bodyCode: repair.machineSn,
    describe: repair.describe,
    scripUrl: repair.scripUrl,
    reportRange: repair.range,
    reportCode: `FW${repair.id}`,
    reportDateStr: `${repair.day} ${ranges[repair.range]}`,
    checkPeople: '营销中心 王敏',
    rejectReason: repair.rejected,
    serviceName: '青岛恒信家电服务有限公司',
    managerName: '李强',
    servicePhone: '13900002202',
    endTime: repair.created,
    cancelTime: repair.cancelled,
    cancelReason: '样机已更换',
  };
}

const has = (value: unknown, typed: unknown) => !typed || `${value ?? ''}`.includes(`${typed}`);

export const displayFamily = [
  ...main({
    'GET /comm/queryShopMatkl.nd': ({ world }) => ({
      // The partners' goods aren't sold for now.
      list: world.materialGroups.map(({ id, code, name }) => ({
        code,
        name,
        isEnable: id === 206 ? 0 : 1,
      })),
    }),
    'GET /prototype/getSinkShopInfoList.nd': ({ world, account }) => {
      const { customerCode, customerName } = customerOf(world, account);
      return {
        data: {
          custmerCode: customerCode,
          custmerMdmCode: customerCode,
          custmerName: customerName,
          list: world.stores.filter(
            store => store.customerId === account.customerId && store.isSinkShop,
          ),
        },
      };
    },
    'GET /prototype/queryPrototypeCanPutAwayProductList.nd': ({ world, account, fields }) => {
      const store = storeOf(world, customerOf(world, account), fields.shopInfoId);
      const sold = salesOf(world, account.customerId)
        .flatMap(({ lines }) => lines.map(({ productId }) => productOf(world, productId)))
        .filter(({ group }) => group.code === fields.matklCode)
        .filter(product => !isShown(world, store.id, product));
      const models = new Map(sold.map(({ model, group }) => [model, group.name]));
      return {
        data: [{ list: [...models].map(([zzprdmodel, matklName]) => ({ zzprdmodel, matklName })) }],
      };
    },
    'POST /yj/listSpecialWork.nd': ask => ({ code: 200, data: linesOf(ask, true) }),
    'POST /yj/listMyWork.nd': ask => {
      const { list, totalRows } = page(linesOf(ask, false), ask.fields);
      return { code: 200, data: list, totalSize: totalRows };
    },
    'POST /yj/qvzSpecialYjCheckAndUp.nd': ({ world, fields }) => {
      const [sent] = fields.machineSns as Fields[];
      if (!sent?.yjCheckPicture) return refuse('请上传附件');
      const { machineSn, yjCheckPicture: picture } = sent;
      putOnDisplay(world, fields.workOrderDetailNo, { machineSn, picture });
      return { code: 200 };
    },
    'POST /yj/saveSmWork.nd': submit,
    'POST /reportInstallRepair/queryList.nd': ask => {
      const { world, account, fields } = ask;
      const rows = world.repairs
        .filter(({ customerId, displayId }) => customerId === account.customerId && displayId)
        .filter(({ displayId }) => !fields.yjId || `${fields.yjId}` === `${displayId}`)
        .filter(repair => isWithin(repair.day, fields.reportStartTime, fields.reportEndTime))
        .map(repair => repairOf(ask, repair))
        .filter(row => !fields.shopId || row.shopId === `${fields.shopId}`)
        .filter(row => !fields.yjStatus || `${row.yjStatus}` === `${fields.yjStatus}`)
        .filter(row =>
          (['productCode', 'reportCode', 'userName', 'userPhone'] as const).every(field =>
            has(row[field], fields[field]),
          ),
        );
      const { list, totalPage } = page(rows, fields);
      return { list, totalPages: totalPage };
    },
  }),
  ...terminal({
    saveSmWork: submit,
    yjCancelWork: ({ world, fields }) => {
      cancelRequest(world, fields.workOrderDetailNo);
      return { code: 200 };
    },
  }),
  ...dms({
    judgeBarCode: ({ world, fields }) => {
      const waiting = world.displays.find(({ machineSn }) => machineSn === fields.barCode);
      checkMachine(world, fields.barCode, fields.model, waiting?.direct ? waiting.code : undefined);
    },
  }),
];
