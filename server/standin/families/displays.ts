import { day, isWithin } from '../dates';
import { type Context, dms, type Fields, main, page, refuse, relayed } from '../kit';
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

/** The address of a machine's picture. For uploaded ones, the name contains the id. */
function pictureOf({ origin }: Context, { picture = '' }: Display) {
  const [, id] = /^(\d+)\.jpg$/.exec(picture) ?? [];
  return id ? fileAt(origin, id) : picture || null;
}

/** A machine on display with the field names of work orders. */
function lineOf(context: Context, display: Display) {
  const { world } = context;
  const { model, group, org } = productOf(world, display.productId);
  const store = world.stores.find(({ id }) => id === display.storeId);
  const state = stateCodeOf(world, display);
  const hasRepair = world.repairs.some(({ displayId }) => displayId === display.id);
  return {
    workOrderDetailNo: display.code,
    sourceStockId: display.id,
    fgsCode: org.code,
    modeName: model,
    baseMatklName: group.name,
    productId: display.productId,
    machineSn: display.machineSn,
    storeOrderStatus: state,
    errMsg: display.failureReason ?? null,
    storeCode: store?.code,
    storeName: store?.name,
    storeKdvCode: store?.kdvCode,
    ...regionOf(store?.townCode),
    address: store?.address,
    isYjDown: display.removalRequestedAt ? 'T' : 'F',
    isEnjoyPolicy: display.subsidised ? 'T' : 'F',
    qvzSyStartDate: display.from,
    qvzSyEndDate: display.until,
    yjCheckPicture: `${display.code}.png`,
    yjCheckPictureHref: pictureOf(context, display),
    kdvOrderCode: display.direct ? null : `CK${display.id}`,
    button: hasRepair ? 2 : Number(state === 'YWC' && !display.removalRequestedAt),
  };
}

function linesOf(context: Context, direct: boolean) {
  const { world, account, fields } = context;
  const group = world.materialGroups.find(({ code }) => code === fields.matklCode);
  const stores = `${fields.storeCode ?? ''}`.split(',').filter(Boolean);
  const matches = (field: string, value: string) => !fields[field] || fields[field] === value;
  return world.displays
    .filter(display => display.customerId === account.customerId && display.direct === direct)
    .filter(display => !isRemoved(world, display))
    .filter(({ productId }) => !group || productOf(world, productId).group.id === group.id)
    .map(display => lineOf(context, display))
    .filter(line => !stores.length || stores.includes(`${line.storeCode}`))
    .filter(line => `${line.storeName}`.includes(fields.storeName ?? ''))
    .filter(line => line.modeName.includes(fields.modeName ?? ''))
    .filter(
      line => matches('orderStatus', line.storeOrderStatus) && matches('isYjDown', line.isYjDown),
    )
    .filter(line => matches('isEnjoyPolicy', line.isEnjoyPolicy))
    .filter(line => fields.isEndDate !== 'T' || line.qvzSyEndDate < day());
}

/** Requests to remove machines on display (2), or to put new ones there. */
function submitRequest({ world, account, fields }: Context) {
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

const includesText = (value: unknown, text: unknown) =>
  !text || `${value ?? ''}`.includes(`${text}`);

export const displayFamily = [
  ...main({
    'GET /comm/queryShopMatkl.nd': ({ world }) => ({
      // Partner products aren't available.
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
      const products = salesOf(world, account.customerId)
        .flatMap(({ lines }) => lines.map(({ productId }) => productOf(world, productId)))
        .filter(({ group }) => group.code === fields.matklCode)
        .filter(product => !isShown(world, store.id, product));
      const models = new Map(products.map(({ model, group }) => [model, group.name]));
      return {
        data: [{ list: [...models].map(([zzprdmodel, matklName]) => ({ zzprdmodel, matklName })) }],
      };
    },
    'POST /yj/listSpecialWork.nd': context => ({ code: 200, data: linesOf(context, true) }),
    'POST /yj/listMyWork.nd': context => {
      const { list, totalRows } = page(linesOf(context, false), context.fields);
      return { code: 200, data: list, totalSize: totalRows };
    },
    'POST /yj/qvzSpecialYjCheckAndUp.nd': ({ world, fields }) => {
      const [machine] = fields.machineSns as Fields[];
      if (!machine?.yjCheckPicture) return refuse('请上传附件');
      const { machineSn, yjCheckPicture: picture } = machine;
      putOnDisplay(world, fields.workOrderDetailNo, { machineSn, picture });
      return { code: 200 };
    },
    'POST /yj/saveSmWork.nd': submitRequest,
    'POST /reportInstallRepair/queryList.nd': context => {
      const { world, account, fields } = context;
      const rows = world.repairs
        .filter(({ customerId, displayId }) => customerId === account.customerId && displayId)
        .filter(({ displayId }) => !fields.yjId || `${fields.yjId}` === `${displayId}`)
        .filter(repair => isWithin(repair.day, fields.reportStartTime, fields.reportEndTime))
        .map(repair => repairOf(context, repair))
        .filter(row => !fields.shopId || row.shopId === `${fields.shopId}`)
        .filter(row => !fields.yjStatus || `${row.yjStatus}` === `${fields.yjStatus}`)
        .filter(row =>
          (['productCode', 'reportCode', 'userName', 'userPhone'] as const).every(field =>
            includesText(row[field], fields[field]),
          ),
        );
      const { list, totalPage } = page(rows, fields);
      return { list, totalPages: totalPage };
    },
  }),
  ...relayed({
    saveSmWork: submitRequest,
    yjCancelWork: ({ world, fields }) => {
      cancelRequest(world, fields.workOrderDetailNo);
      return { code: 200 };
    },
  }),
  ...dms({
    judgeBarCode: ({ world, fields }) => {
      const display = world.displays.find(({ machineSn }) => machineSn === fields.barCode);
      checkMachine(world, fields.barCode, fields.model, display?.direct ? display.code : undefined);
    },
  }),
];
