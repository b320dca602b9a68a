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
const visitFields = ({ account, fields }: Context) => ({
  customerId: account.customerId,
  userName: fields.userName,
  userPhone: fields.userPhone,
  userAddress: fields.userAddress,
  town: fields.townCode,
});

/** Reports one product. Its fields are those of the request, or of one line if there are several products. */
function reportItem(context: Context, item: Fields): Repair {
  if (!item.brandId) refuse('请选择产品品牌');
  const [day = '', end] = `${item.reportDateStr}`.split(' ');
  if (!end) refuse('请选择预约服务时间');
  return reportRepair(
    context.world,
    {
      ...visitFields(context),
      storeId: storeBy(context, context.fields.shopKdvCode).id,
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
  const isAssigned = ['已派单', '已结单'].includes(state);
  const { userName, userPhone, userAddress, projectCode } = repair;
  return {
    id: repair.id,
    reportStatus: states[state],
    userName,
    userPhone,
    userAddress,
    projectCode,
    // The number is only assigned after some time.
    reportCode: state === '待派单' ? '' : `FW${repair.id}`,
    showProduct: repair.product,
    brandName: repair.brand,
    reportDateStr: `${repair.day} ${ranges[repair.range]}`,
    shopName: world.stores.find(({ id }) => id === repair.storeId)?.name,
    ...(isAssigned && { ...installer, engineerFirst: '吴师傅', engineerTel: '13900002201' }),
  };
}

const includesText = (value: unknown, part: unknown) =>
  !part || `${value ?? ''}`.includes(`${part}`);

const ownRepairs = ({ world, account }: { world: Context['world']; account: Account }) =>
  world.repairs.filter(({ customerId, displayId }) => {
    return customerId === account.customerId && !displayId;
  });

/** Freezers need no installation. */
const groupWithoutInstallation = 'LG';

export const repairFamily = [
  ...main({
    'POST /reportInstallRepair/save.nd': context => {
      const { world, fields } = context;
      const display = world.displays.find(({ id }) => `${id}` === `${fields.yjId}`);
      if (display) {
        const { describe, scripUrl, bodyCode: machineSn } = fields;
        const report = { ...visitFields(context), machineSn, describe, scripUrl };
        reportDisplayRepair(world, display, report);
        return;
      }
      const items: Fields[] = context.fields.productList ?? [context.fields];
      const units = items.reduce((sum, { num = 1 }) => sum + Number(num), 0);
      if (units > 10) refuse('单次提报产品数量合计不能超过10台');
      for (const item of items) reportItem(context, item);
    },
    'GET /reportInstallRepair/queryRepairOrderInfo.nd': context => {
      const { world, fields } = context;
      const draft =
        ownRepairs(context).find(({ id }) => `${id}` === `${fields.reportInstallRepairId}`) ??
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
    'POST /fast/reportInstallRepair/epReportInstallRepair/page.nd': context => {
      const { fields } = context;
      const [from, to] = `${fields.reportDate || '_'}`.split('_');
      const rows = ownRepairs(context)
        .filter(
          ({ type, day }) => type === Number(fields.installRepairType) && isWithin(day, from, to),
        )
        .filter(({ storeId }) => !fields.kdvCode || storeBy(context, fields.kdvCode).id === storeId)
        .map(repair => rowOf(context, repair))
        .filter(row => !fields.reportStatus || row.reportStatus === `${fields.reportStatus}`)
        .filter(row =>
          (['userName', 'userPhone', 'reportCode', 'projectCode'] as const).every(field =>
            includesText(row[field], fields[field]),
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
        installFlag: code === groupWithoutInstallation ? 0 : 1,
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
      const scores = [1, 2, 3, 4, 5, 6].map(number => Number(answers[`q${number}`]));
      rateProvider(world, account.customerId, sojumpparm, scores, q7);
      return 'success';
    },
  }),
  ...dms({
    findRetailRecordByUserPhone: context => {
      const { world, account, fields } = context;
      const { id } = customerOf(world, account);
      const store = storeBy(context, fields.storeCode);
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
