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
const pickUp = (value: unknown) =>
  pickUps.find(({ propertyValue }) => propertyValue === value)?.propertyName ?? '';

const kinds = 15029395643;
const kindOf = (code: unknown) =>
  dictionary(kinds).find(known => `${known.code}` === `${code}`)?.name ?? '';

const found = (ask: Context, isAsked: (defect: Defect) => boolean) =>
  defectsOf(ask.world, ask.account).find(isAsked) ?? refuse('退残单不存在');

const addressesOf = ({ world, account }: Context) =>
  world.addresses.filter(({ customerId }) => customerId === account.customerId);

const has = (list: unknown, value: unknown) => !list || `${list}`.split(',').includes(`${value}`);

type Row = ReturnType<typeof defectOf>;

function isAsked(world: World, row: Row, fields: Fields) {
  const { serialCode, zzprdmodel, createdDate = '' } = fields;
  const [from, to] = createdDate.split('_');
  const payer = world.customers.find(({ customerName }) => customerName === row.customerName);
  const isMain = world.accounts.some(
    ({ customerId, userName, type }) =>
      customerId === row.customerId && userName === row.account && type === 'main',
  );
  return (
    has(fields.orgId, row.orgId) &&
    has(fields.matklId, row.matklId) &&
    has(fields.checkStatus, row.crmStatus) &&
    has(fields.creator, row.creator) &&
    has(fields.custId, payer?.customerCode) &&
    has(fields.reback, pickUps.find(({ propertyName }) => propertyName === row.rebackText)?.id) &&
    has(fields.isSub, isMain ? 0 : 1) &&
    (!serialCode || row.serialCode.includes(serialCode)) &&
    (!fields.delegationCode || row.delegationCode.includes(fields.delegationCode)) &&
    (!zzprdmodel || row.detailList.some(line => line.productModel.includes(zzprdmodel))) &&
    isWithin(row.applyDate, from, to)
  );
}

/** The code on a machine: its material's, and a number. */
const codeOf = (material: unknown, number: string) => `${material}${number.padStart(17, '0')}`;

/** A machine's data, by its own code or by that of its appraisal. */
function verify({ world, fields }: Context) {
  const { identificationCode: paper, machineCode, matnrCode } = fields;
  if (paper && !/^JD\d{14}$/.test(paper)) refuse('未查询到该CRM鉴定单');
  const machines = paper ? [codeOf(matnrCode, paper.slice(2)), codeOf('M99999', paper)] : [];
  const repeated = wasReturned(world, machineCode ?? machines[0]);
  return {
    data: {
      machineCodeList: machines,
      finishTime: paper ? timeIn(world, -24) : '',
      manyTimesReturn: `${repeated}`,
      duplicateRecord: repeated ? '1' : '',
      returnTypeId: dictionary(kinds)[0]?.code,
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

/** Each product of the older form as ten pairs of a name and a value, one after the other. */
function olderMachines(world: World, dealer: number, text: string) {
  const pairs: { name: string; value: string }[] = JSON.parse(text);
  return Array.from({ length: pairs.length / 10 }, (_, index) => {
    const item: Fields = Object.fromEntries(
      pairs.slice(index * 10, index * 10 + 10).map(({ name, value }) => [name, value]),
    );
    if (!item.productName) refuse('请选择产品型号');
    if (item.machineNum.length !== 23) refuse('请输入23位机号');
    // A model comes in several colours: take the one that is in stock as damaged.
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

/** Damaged machines that go back to the maker. */
export const defectFamily = [
  ...main({
    'GET /defectiveProduct/submissionInit.nd': ask => {
      const { world, account } = ask;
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
    'GET /defectiveProduct/getReturnAdd.nd': ask => {
      const group = ask.world.materialGroups.find(({ code }) => code === ask.fields.productModel);
      const addresses = addressesOf(ask).filter(({ matklId }) => matklId === group?.id);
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
    'GET /defectiveProduct/getCreatorList.nd': ask => {
      const names = defectsOf(ask.world, ask.account).map(({ account }) => account);
      return { list: [...new Set(names)].map(name => ({ code: name, name })) };
    },

    'GET /defective/verifyCode.nd': verify,
    'POST /defective/submit.nd': ask => {
      const { world, account, fields } = ask;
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
          rebackText: pickUp(fields.pickUpTypeId),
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
      const machines = olderMachines(world, account.customerId, fields.fromString);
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

    'GET /defectiveProduct/list.nd': ask => {
      const rows = defectsOf(ask.world, ask.account)
        .map(defect => defectOf(ask.world, defect, ask.account.customerId))
        .filter(row => isAsked(ask.world, row, ask.fields));
      const { list, totalPage } = page(rows, ask.fields);
      return { list, totalPages: totalPage };
    },
    'GET /defectiveProduct/detail.nd': ask => {
      const defect = found(ask, ({ id }) => `${id}` === ask.fields.id);
      const { itemList, ...salesDefective } = defectOf(ask.world, defect, ask.account.customerId);
      return { salesDefective, itemList };
    },
    'GET /defective/audit.nd': ask => {
      const { defectiveId, audit: decision, auditRemark } = ask.fields;
      const defect = found(ask, ({ id }) => `${id}` === defectiveId);
      if (defect.customerId === ask.account.customerId) refuse('不能审核自己的退残单');
      decideDefect(ask.world, defect, decision === '通过', auditRemark);
      return { msg: '审核成功' };
    },
    'GET /defectiveProduct/cancelDefective/{code}.nd': ask => {
      cancelDefect(
        ask.world,
        found(ask, ({ serialCode }) => serialCode === ask.fields.code),
      );
      return { msg: '取消成功' };
    },
  }),
  ...dms({
    addImperfectReturnOrder: ask => {
      const { orderId, returnOrderId } = ask.fields;
      found(ask, ({ id }) => `${id}` === `${returnOrderId}`).orderId = Number(orderId);
    },
  }),
  ...mainOpen({
    'GET /order/MobileAgent': ({ world, fields }) => progress(world, fields.id),
    'GET /order/MobileDistributor': ({ world, fields }) => progress(world, fields.id),
  }),
];

/** Another site's page, which shows the status of a return. */
function progress(world: World, id: unknown) {
  const defect = world.defects.find(defect => `${defect.id}` === id) ?? refuse('退残单不存在');
  return webPage(
    '退残进度',
    `${defect.applied}<br>${defectOf(world, defect, defect.customerId).crmStatusName}`,
  );
}
