import { isWithin } from '../dates';
import { type Context, dms, type Fields, main, mainOpen, page, refuse } from '../kit';
import { picture, svg, text } from '../picture';
import { type Account, customerOf } from '../world/accounts';
import { reportDisplayRepair } from '../world/displays';
import { salesOf } from '../world/orders';
import { productOf } from '../world/products';
import { regionOf } from '../world/regions';
import { brands, type Repair, ranges, reportRepair, stateOf, states } from '../world/repairs';
import { questions, rateProvider } from '../world/serviceScores';

const installer = { serviceName: '青岛恒信家电服务有限公司', servicePhone: '0532-88990011' };

const storeBy = ({ world, account }: Context, key: unknown) =>
  world.stores.find(
    ({ id, kdvCode, customerId }) =>
      customerId === account.customerId && [`${id}`, kdvCode].includes(`${key}`),
  ) ?? refuse('请选择所属门店');

/** The fields of a report about the user's home and the visit. */
const visited = ({ account, fields }: Context) => ({
  customerId: account.customerId,
  userName: fields.userName,
  userPhone: fields.userPhone,
  userAddress: fields.userAddress,
  town: fields.townCode,
});

/** Reports of one product have its fields at the top, other reports have them in each line. */
function ordered(ask: Context, item: Fields): Repair {
  if (!item.brandId) refuse('请选择产品品牌');
  const [day = '', end] = `${item.reportDateStr}`.split(' ');
  if (!end) refuse('请选择预约服务时间');
  return reportRepair(
    ask.world,
    {
      ...visited(ask),
      storeId: storeBy(ask, ask.fields.shopKdvCode).id,
      type: Number(item.installRepairType) === 1 ? 1 : 2,
      product: item.productCode || item.spartItemName,
      colour: item.colour,
      spart: item.logSpartName || item.spartName,
      brand: item.brandName,
      bought: item.buyDateStr?.slice(0, 10),
      day,
      range: Number(item.reportRange),
      describe: item.describe ?? '',
      scripUrl: item.scripUrl ?? '',
    },
    item.id,
  );
}

function rowOf({ world }: Context, repair: Repair) {
  const state = stateOf(world, repair);
  const sent = ['已派单', '已结单'].includes(state);
  const { userName, userPhone, userAddress, projectCode } = repair;
  return {
    id: repair.id,
    reportStatus: states[state],
    userName,
    userPhone,
    userAddress,
    projectCode,
    // The number is only there after some time.
    reportCode: state === '待派单' ? '' : `FW${repair.id}`,
    showProduct: repair.product,
    brandName: repair.brand,
    reportDateStr: `${repair.day} ${ranges[repair.range]}`,
    shopName: world.stores.find(({ id }) => id === repair.storeId)?.name,
    ...(sent && { ...installer, engineerFirst: '吴师傅', engineerTel: '13900002201' }),
  };
}

const matches = (value: unknown, typed: unknown) => !typed || `${value ?? ''}`.includes(`${typed}`);

const ownRepairs = ({ world, account }: { world: Context['world']; account: Account }) =>
  world.repairs.filter(({ customerId, displayId }) => {
    return customerId === account.customerId && !displayId;
  });

/** Freezers need no installation. */
const needsNoInstalling = 'LG';

export const repairFamily = [
  ...main({
    'POST /reportInstallRepair/save.nd': ask => {
      const { world, fields } = ask;
      const display = world.displays.find(({ id }) => `${id}` === `${fields.yjId}`);
      if (display) {
        const { describe, scripUrl, bodyCode: machineSn } = fields;
        const told = { ...visited(ask), machineSn, describe, scripUrl };
        reportDisplayRepair(world, display, told);
        return;
      }
      const items: Fields[] = ask.fields.productList ?? [ask.fields];
      const units = items.reduce((sum, { num = 1 }) => sum + Number(num), 0);
      if (units > 10) refuse('单次提报产品数量合计不能超过10台');
      for (const item of items) ordered(ask, item);
    },
    'GET /reportInstallRepair/queryRepairOrderInfo.nd': ask => {
      const { world, fields } = ask;
      const draft =
        ownRepairs(ask).find(({ id }) => `${id}` === `${fields.reportInstallRepairId}`) ??
        refuse('报修单不存在');
      const store = world.stores.find(({ id }) => id === draft.storeId);
      return {
        data: {
          userPhone: draft.userPhone,
          userName: draft.userName,
          userAddress: draft.userAddress,
          ...regionOf(draft.town),
          shopName: store?.name,
          shopKdvCode: store?.kdvCode,
          productCode: draft.product,
          spartName: draft.spart,
          colour: draft.colour,
          buyDate: draft.bought ?? null,
        },
      };
    },
    'POST /fast/reportInstallRepair/epReportInstallRepair/page.nd': ask => {
      const { fields } = ask;
      const [from, to] = `${fields.reportDate || '_'}`.split('_');
      const rows = ownRepairs(ask)
        .filter(
          ({ type, day }) => type === Number(fields.installRepairType) && isWithin(day, from, to),
        )
        .filter(({ storeId }) => !fields.kdvCode || storeBy(ask, fields.kdvCode).id === storeId)
        .map(repair => rowOf(ask, repair))
        .filter(row => !fields.reportStatus || row.reportStatus === `${fields.reportStatus}`)
        .filter(row =>
          (['userName', 'userPhone', 'reportCode', 'projectCode'] as const).every(field =>
            matches(row[field], fields[field]),
          ),
        );
      const { list, totalPage } = page(rows, fields);
      return { list, totalPages: totalPage };
    },
    'POST /reportInstallRepair/queryStatus.nd': () => ({ data: states }),
    'POST /reportInstallRepair/queryShopInfo.nd': ({ world, account }) => ({
      data: world.stores
        .filter(({ customerId }) => customerId === account.customerId)
        .map(({ name, kdvCode }) => ({ fullName: name, kdvCode })),
    }),
    'POST /reportInstallRepair/querySpart.nd': ({ world }) => ({
      data: world.materialGroups.map(({ id, code, name }) => ({
        id,
        spartName: name,
        spartCode: code,
        installFlag: code === needsNoInstalling ? 0 : 1,
        repairFlag: 1,
        reportInstallRepairSpartList: [
          ...new Set(world.products.filter(({ group }) => group.id === id).map(({ type }) => type)),
        ].map((type, index) => ({
          id: id * 100 + index,
          spartName: type,
          spartCode: `${code}${index}`,
        })),
      })),
    }),
    'POST /reportInstallRepair/queryBrandByProductCode.nd': ({ world, fields }) => ({
      data: world.products.some(({ model }) => model === fields.productCode)
        ? brands[0]
        : refuse('未查询到产品品牌'),
    }),
    'POST /reportInstallRepair/queryBrandBySpartId.nd': () => ({ data: brands }),
    'GET /serviceEstimate/list.nd': ({ world, account }) => ({
      data: [
        {
          id: 4101,
          desc: questions.map(titleName => ({ titleName })),
          details: world.judged.filter(({ customerId }) => customerId === account.customerId),
        },
      ].filter(({ details }) => details.length),
    }),
    'POST /serviceEstimate/submit.nd': ({ world, account, fields }) => {
      const { sojumpparm, q7, ...answers } = JSON.parse(fields.jsonParam);
      const scores = [1, 2, 3, 4, 5, 6].map(place => Number(answers[`q${place}`]));
      rateProvider(world, account.customerId, sojumpparm, scores, q7);
      return 'success';
    },
  }),
  ...dms({
    findRetailRecordByUserPhone: ask => {
      const { world, account, fields } = ask;
      const { id } = customerOf(world, account);
      const store = storeBy(ask, fields.storeCode);
      return {
        data: salesOf(world, id)
          .filter(({ phone, storeId }) => phone === fields.phone && storeId === store.id)
          .flatMap(({ created, lines }) =>
            lines.map(({ productId }) => {
              const { model, colour, group } = productOf(world, productId);
              return { model, colour, spart: group.name, documentDate: created };
            }),
          ),
      };
    },
  }),
  ...mainOpen({
    'GET /assets/images/report/{name}': ({ world, fields }) => {
      const group = world.materialGroups.find(({ code }) => fields.name === `${code}.png`);
      return picture(svg(48, 48, '#E6F6F6', text(group?.name.slice(0, 1) ?? '', 26, '#00AAA6')));
    },
  }),
];
