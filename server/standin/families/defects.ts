import { isWithin, timeIn } from '../dates';
import { bare, type Context, dms, type Fields, main, mainOpen, page, refuse } from '../kit';
import { webPage } from '../webPage';
import type { World } from '../world';
import { customerOf } from '../world/accounts';
import {
  cancelDefect,
  type Defect,
  decideDefect,
  defectOf,
  defectStates,
  defectsOf,
  returnDefects,
  wasReturned,
} from '../world/defects';
import { dictionary } from '../world/dictionaries';
import { productOf } from '../world/products';

const pickUps = [
  { id: 8801, propertyName: '澜岳上门', propertyValue: '01' },
  { id: 8802, propertyName: '商家自送', propertyValue: '02' },
  { id: 8805, propertyName: '通信配送', propertyValue: '05' },
];
const pickUpName = (value: unknown) =>
  pickUps.find(({ propertyValue }) => propertyValue === value)?.propertyName ?? '';

const kindsId = 15029395643;
const kindOf = (code: unknown) =>
  dictionary(kindsId).find(entry => `${entry.code}` === `${code}`)?.name ?? '';

const defectIn = (context: Context, isMatch: (defect: Defect) => boolean) =>
  defectsOf(context.world, context.account).find(isMatch) ?? refuse('退残单不存在');

const addressesOf = ({ world, account }: Context) =>
  world.addresses.filter(({ customerId }) => customerId === account.customerId);

const includesValue = (list: unknown, value: unknown) =>
  !list || `${list}`.split(',').includes(`${value}`);

type Row = ReturnType<typeof defectOf>;

function matchesFilters(world: World, row: Row, fields: Fields) {
  const { serialCode, zzprdmodel, createdDate = '' } = fields;
  const [from, to] = createdDate.split('_');
  const payer = world.customers.find(({ customerName }) => customerName === row.customerName);
  const isMain = world.accounts.some(
    ({ customerId, userName, type }) =>
      customerId === row.customerId && userName === row.account && type === 'main',
  );
  return (
    includesValue(fields.orgId, row.orgId) &&
    includesValue(fields.matklId, row.matklId) &&
    includesValue(fields.checkStatus, row.crmStatus) &&
    includesValue(fields.creator, row.creator) &&
    includesValue(fields.custId, payer?.customerCode) &&
    includesValue(
      fields.reback,
      pickUps.find(({ propertyName }) => propertyName === row.rebackText)?.id,
    ) &&
    includesValue(fields.isSub, isMain ? 0 : 1) &&
    (!serialCode || row.serialCode.includes(serialCode)) &&
    (!fields.delegationCode || row.delegationCode.includes(fields.delegationCode)) &&
    (!zzprdmodel || row.detailList.some(line => line.productModel.includes(zzprdmodel))) &&
    isWithin(row.applyDate, from, to)
  );
}

/** The code on a machine: the material's code, and a number. */
const codeOf = (material: unknown, number: string) => `${material}${number.padStart(17, '0')}`;

/** Finds a machine by its code, or by the number of its appraisal. */
function verifyMachine({ world, fields }: Context) {
  const { identificationCode: appraisalCode, machineCode, matnrCode } = fields;
  if (appraisalCode && !/^JD\d{14}$/.test(appraisalCode)) refuse('未查询到该CRM鉴定单');
  const machines = appraisalCode
    ? [codeOf(matnrCode, appraisalCode.slice(2)), codeOf('M99999', appraisalCode)]
    : [];
  const isRepeated = wasReturned(world, machineCode ?? machines[0]);
  return {
    data: {
      machineCodeList: machines,
      finishTime: appraisalCode ? timeIn(world, -24) : '',
      manyTimesReturn: `${isRepeated}`,
      duplicateRecord: isRepeated ? '1' : '',
      returnTypeId: dictionary(kindsId)[0]?.code,
    },
  };
}

const machineOf = (world: World, item: Fields) => ({
  productId: productOf(world, `${item.matnr}`.slice(1)).id,
  wmrWarehouse: `${item.wmrWarehouse}`,
  machineNum: item.machineCode,
  crmCode: item.crmIdentificationCode,
  identifyDate: item.identificationDate,
  reMachineName: kindOf(item.returnMachineType),
  remarks: item.remark,
  specialFlag: item.specialFlag ? '多次提交' : '',
  duplicateCause: item.duplicateCause ?? '',
});

/** The older form sends ten pairs of name and value for each product, all in one list. */
function machinesOfOldForm(world: World, dealer: number, text: string) {
  const pairs: { name: string; value: string }[] = JSON.parse(text);
  return Array.from({ length: pairs.length / 10 }, (_, index) => {
    const item: Fields = Object.fromEntries(
      pairs.slice(index * 10, index * 10 + 10).map(({ name, value }) => [name, value]),
    );
    if (!item.productName) refuse('请选择产品型号');
    if (item.machineNum.length !== 23) refuse('请输入23位机号');
    // The form doesn't contain the colour, so this takes the one that is in stock as damaged.
    const { productId, wmrWarehouse } =
      world.stock.find(
        line =>
          line.customerId === dealer &&
          line.invStatusId === '30' &&
          line.totalBig > 0 &&
          productOf(world, line.productId).model === item.productName,
      ) ?? refuse(`${item.productName}没有残次品库存`);
    return {
      productId,
      wmrWarehouse,
      machineNum: item.machineNum,
      crmCode: item.crmCode,
      identifyDate: item.checkDate,
      reMachineName: '残次机',
      remarks: item.remarks,
      specialFlag: '',
      duplicateCause: '',
    };
  });
}

/** Returns of damaged machines to the maker. */
export const defectFamily = [
  ...main({
    'GET /defectiveProduct/submissionInit.nd': context => {
      const { world, account } = context;
      const { customerName, customerCode } = customerOf(world, account);
      return {
        uuid: `FILE${world.nextId()}`,
        defectiveProductModel: {
          customerName,
          proposerName: account.userName,
          proposerTel: account.mobile,
        },
        custList: [{ fullName: customerName, mdmCode: customerCode }],
        orgList: world.organisations.map(({ id, code, name }) => ({
          id,
          organizationCode: code,
          organizationName: name,
        })),
        edtList: pickUps,
      };
    },
    'GET /defectiveProduct/setMaterialCode.nd': ({ world, fields }) => {
      const org = world.organisations.find(({ code }) => code === fields.orgCode);
      const groups = world.materialGroups.filter(({ orgId }) => orgId === org?.id);
      return bare(Object.fromEntries(groups.map(({ code, name }) => [code, name])));
    },
    'GET /defectiveProduct/getReturnAdd.nd': context => {
      const group = context.world.materialGroups.find(
        ({ code }) => code === context.fields.productModel,
      );
      const addresses = addressesOf(context).filter(({ matklId }) => matklId === group?.id);
      return bare(Object.fromEntries(addresses.map(({ id, address }) => [id, address])));
    },
    'GET /fxshop/getBscList.nd': () => ({
      list: [
        { code: 'B3702', name: '青岛办事处' },
        { code: 'B3701', name: '济南办事处' },
      ],
    }),
    'GET /customer/getCustomerMarketModel.nd': () => ({ data: { marketModel: '17453' } }),
    'GET /comm/selfDict.nd': () => ({
      list: Object.entries(defectStates).map(([code, name]) => ({ code, name })),
    }),
    'GET /defectiveProduct/getCustList.nd': ({ world, account }) => {
      const { customerName: name, customerCode: code } = customerOf(world, account);
      return { list: [{ code, name }] };
    },
    'GET /defectiveProduct/getCreatorList.nd': context => {
      const names = defectsOf(context.world, context.account).map(({ account }) => account);
      return { list: [...new Set(names)].map(name => ({ code: name, name })) };
    },

    'GET /defective/verifyCode.nd': verifyMachine,
    'POST /defective/submit.nd': context => {
      const { world, account, fields } = context;
      const address = world.addresses.find(({ id }) => `${id}` === `${fields.returnAddressId}`);
      const defect = returnDefects(
        world,
        account,
        {
          orgId: Number(fields.organizationId),
          materialGroupCode: fields.materialGroupCode,
          officeName: fields.officeName,
          reAddress: address?.address ?? '',
          proposerName: fields.contactPerson,
          proposerTel: fields.contactPhone,
          rebackText: pickUpName(fields.pickUpTypeId),
          customerName: customerOf(world, account).customerName,
        },
        fields.productInfoList.map((item: Fields) => machineOf(world, item)),
      );
      return { id: defect.id, data: defect.serialCode };
    },
    'GET /product/getDefevtivePro.nd': ({ world, fields }) => {
      const models = world.products.map(({ model }) => model);
      return [...new Set(models)].filter(model => model.includes(fields.term)).slice(0, 20);
    },
    'POST /defectiveProduct/submissionInfo.nd': ({ world, account, fields }) => {
      const org = world.organisations.find(({ code }) => code === fields.organizationCode);
      const machines = machinesOfOldForm(world, account.customerId, fields.fromString);
      returnDefects(
        world,
        account,
        {
          orgId: org?.id ?? 0,
          officeName: '',
          reAddress: fields.returnAdr,
          materialGroupCode: productOf(world, machines[0]?.productId).group.code,
          proposerName: fields.proposerName,
          proposerTel: fields.proposerTel,
          rebackText: fields.reback,
          customerName: customerOf(world, account).customerName,
        },
        machines,
      );
      return { flag: true };
    },

    'GET /defectiveProduct/list.nd': context => {
      const rows = defectsOf(context.world, context.account)
        .map(defect => defectOf(context.world, defect, context.account.customerId))
        .filter(row => matchesFilters(context.world, row, context.fields));
      const { list, totalPage } = page(rows, context.fields);
      return { list, totalPages: totalPage };
    },
    'GET /defectiveProduct/detail.nd': context => {
      const defect = defectIn(context, ({ id }) => `${id}` === context.fields.id);
      const { itemList, ...salesDefective } = defectOf(
        context.world,
        defect,
        context.account.customerId,
      );
      return { salesDefective, itemList };
    },
    'GET /defective/audit.nd': context => {
      const { defectiveId, audit: decision, auditRemark } = context.fields;
      const defect = defectIn(context, ({ id }) => `${id}` === defectiveId);
      if (defect.customerId === context.account.customerId) refuse('不能审核自己的退残单');
      decideDefect(context.world, defect, decision === '通过', auditRemark);
      return { msg: '审核成功' };
    },
    'GET /defectiveProduct/cancelDefective/{code}.nd': context => {
      cancelDefect(
        context.world,
        defectIn(context, ({ serialCode }) => serialCode === context.fields.code),
      );
      return { msg: '取消成功' };
    },
  }),
  ...dms({
    addImperfectReturnOrder: context => {
      const { orderId, returnOrderId } = context.fields;
      defectIn(context, ({ id }) => `${id}` === `${returnOrderId}`).orderId = Number(orderId);
    },
  }),
  ...mainOpen({
    'GET /order/MobileAgent': ({ world, fields }) => progressPage(world, fields.id),
    'GET /order/MobileDistributor': ({ world, fields }) => progressPage(world, fields.id),
  }),
];

/** A page of another site, which shows the status of a return. */
function progressPage(world: World, id: unknown) {
  const defect = world.defects.find(defect => `${defect.id}` === id) ?? refuse('退残单不存在');
  return webPage(
    '退残进度',
    `${defect.applied}<br>${defectOf(world, defect, defect.customerId).crmStatusName}`,
  );
}
