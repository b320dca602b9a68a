import dayjs from 'dayjs';
import { day } from '../dates';
import { dms, dmsOpen, type Fields, main, refuse, relayed } from '../kit';
import { customerOf } from '../world/accounts';
import { deliveryFee, deliveryMethodsOf, isDirect } from '../world/delivery';
import { disposalWays, oldMachineKinds } from '../world/oldMachines';
import { toCents } from '../world/prices';
import { productOf } from '../world/products';
import { regions } from '../world/regions';
import { saleTypes } from '../world/sales';
import { grades, warehousesOf } from '../world/stock';

const servedProvince = '370000000000';

/** Whether the maker delivers to a town: only in Shandong. */
const isServed = (code: unknown) =>
  regions.some(region => region.code === `${code}` && region.level === 4) &&
  `${code}`.startsWith(servedProvince.slice(0, 2));

export const deliveryFamily = [
  ...main({
    'POST /kdv/b2b-rest/fxZsyhGetDeliveryMethod': ({ fields }) => {
      // Only orders for building sites can be delivered to the site.
      const extraCodes = fields.orderType === '4' ? ['07'] : [];
      const methods = deliveryMethodsOf('01', '02', '04', '08', ...extraCodes);
      return { data: { items: methods.map(method => ({ ...method, propertyName: method.name })) } };
    },
    'POST /orderServiceFee/findMoneyBuyBegin.nd': ({ world, fields }) => {
      if (!isServed(fields.townCode)) refuse('该地区暂不支持直配');
      const items = fields.orderServiceFeeItemDtoList.map((item: Fields) => ({
        ...item,
        serviceFee: deliveryFee(productOf(world, item.productId), Number(item.qty)),
      }));
      return {
        data: {
          totalAmount: toCents(
            items.reduce((sum: number, item: Fields) => sum + item.serviceFee, 0),
          ),
          orderServiceFeeItemDtoList: items,
          timelinessDate: day(dayjs().add(3, 'day')),
        },
      };
    },
    'GET /order/common/isVexaPilotRegion.nd': ({ fields }) => ({
      data: isServed(fields.regionTownCode),
    }),
    'POST /comm/queryServiceTypeSelect.nd': () => [
      { serviceTypeCode: 1401, serviceTypeName: '上门安装' },
      { serviceTypeCode: 1402, serviceTypeName: '旧机拆除' },
    ],

    'GET /address/checkShipTo.nd': ({ world, fields }) => {
      const address = world.addresses.find(({ id }) => `${id}` === `${fields.shipToId}`);
      if (!address) return refuse('收货地址不存在');
      return { data: { isInvalidRegion: address.townCode ? '0' : '1' } };
    },
    'POST /address/changeDistributionAddressByCode.nd': ({ world, fields }) => {
      const buyer = world.customers.find(({ kdvCode }) => kdvCode === fields.kdvCode);
      return {
        parentKdvCode: buyer?.parentKdvCode,
        list: world.addresses.filter(
          ({ customerId, orgId, matklId }) =>
            customerId === buyer?.id &&
            (!fields.orgId || `${orgId}` === `${fields.orgId}`) &&
            (!fields.matklId || `${matklId}` === `${fields.matklId}`),
        ),
      };
    },
    'POST /address/changeDistributionAddress.nd': ({ world, fields }) =>
      world.addresses.filter(
        ({ customerId, orgId }) =>
          `${customerId}` === `${fields.customerId}` && `${orgId}` === `${fields.orgId}`,
      ),
    'POST /address/changeCustomerAddress.nd': ({ world, fields }) => {
      const address = world.addresses.find(({ id }) => `${id}` === `${fields.sendToId}`);
      return { contact: address?.contactPerson, phone: address?.contactPersonTel };
    },
    'GET /address/getAddressContacts.nd': ({ world, fields }) => ({
      list: world.addresses
        .filter(({ id }) => `${id}` === `${fields.id}`)
        // The guard's office also receives goods.
        .flatMap(({ contactPerson: contact, contactPersonTel: phone }) => [
          { contact, phone },
          { contact: '值班室', phone: '13900000009' },
        ]),
    }),
  }),
  ...relayed({
    kdvDeliveryAddressCheck: ({ fields }) =>
      isServed(fields.townCode) || !isDirect(fields.deliveryMethod)
        ? {}
        : refuse('该地区暂不支持直配，请选择其他配送方式'),
    queryRouteValidity: () => ({
      code: '200',
      address: [
        {
          detailCode: 'Y',
          cutOffTime: '17:00',
          estimatedArrivalTime: day(dayjs().add(3, 'day')),
        },
      ],
    }),
    queryDeliveryAmountFind: () => ({ msg: 'false' }),
    kdvFxZsyhGetXlShop: ({ world, fields }) => {
      const owner = world.customers.find(({ kdvCode }) => kdvCode === fields.code);
      return {
        data: world.stores
          .filter(({ customerId }) => customerId === owner?.id)
          // `kdvCode` is also the store's code here, because sales use it.
          .map(({ id, code, name }) => ({ id, code, kdvCode: code, fullName: name })),
      };
    },
    addressRecognition: ({ fields }) => {
      const text = `${fields.data?.keyword ?? ''}`;
      const regionInText = (level: number) =>
        regions.find(region => region.level === level && text.includes(region.name));
      const region = regionInText(4) ?? regionInText(3);
      // If the text contains no town, this takes the first one of the district.
      const town =
        region?.level === 3 ? regions.find(({ parent }) => parent === region.code) : region;
      if (!region || !town) return refuse('未识别到地址');
      const regionWith = (code: string) => regions.find(region => region.code === code);
      const district = regionWith(town.parent);
      const city = regionWith(district?.parent ?? '');
      return {
        data: {
          levelAddress: {
            province: regionWith(city?.parent ?? '')?.name,
            city: city?.name,
            district: district?.name,
            town: town.name,
            town_code: town.code.slice(0, 9),
          },
          userName: /[\u4e00-\u9fff]{2,3}(?=[,，\s]*1\d{10})/.exec(text)?.[0] ?? '',
          mobile: /1\d{10}/.exec(text)?.[0] ?? '',
          address: text.slice(text.indexOf(region.name) + region.name.length).trim(),
        },
      };
    },
  }),
  ...dms({
    findWarehouseRdcAndAddress: () => ({ data: { warehouseCode: 'RDC-QD01' } }),
    findBaseData: ({ world, account, fields }) => {
      const lists: Record<string, [string | number, string][]> = {
        cglrywy: world.accounts
          .filter(user => user.customerId === account.customerId)
          .map(account => [account.account, account.userName]),
        wlz: world.materialGroups.map(({ code, name }) => [code, name]),
        ywy: world.accounts
          .filter(user => user.customerId === account.customerId)
          .map(account => [account.account, account.userName]),
        kpf: [[customerOf(world, account).kdvCode, customerOf(world, account).customerName]],
        kczt: Object.entries(grades),
        gys: world.organisations.map(({ name }) => [name, name]),
        xsddjjpl: Object.entries(oldMachineKinds),
        xsddjjcltj: Object.entries(disposalWays),
        djlx: Object.entries(saleTypes),
        ssmd: world.stores
          .filter(({ customerId }) => customerId === account.customerId)
          .map(({ code, name }) => [code, name]),
        agent: world.customers
          .filter(({ kdvCode }) => kdvCode === customerOf(world, account).parentKdvCode)
          .map(({ kdvCode, customerName }) => [kdvCode, customerName]),
      };
      const warehouses = warehousesOf(world, account.customerId).map(({ code, name }) => [
        code,
        name,
      ]);
      return {
        data: (lists[fields.type] ?? warehouses).map(([code = '', name]) => ({ [code]: name })),
      };
    },
  }),
  ...dmsOpen({ findOwnerCodeByMaterialGroupCode: () => ({ data: 'HZ-QD01' }) }),
];
