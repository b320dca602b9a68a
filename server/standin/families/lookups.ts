import { main, mainOpen } from '../kit';
import { customerOf, distributorsOf } from '../world/accounts';
import { dictionary } from '../world/dictionaries';
import { orderTypes } from '../world/orders';
import { statusesOf } from '../world/progress';
import { regions, regionsIn } from '../world/regions';
import { brands } from '../world/stores';

interface Named {
  id: number;
  code: string;
  name: string;
}

/** An option with the id as its key. Others have the code. */
const toIdOption = ({ id, code, name }: Named) => ({ code: id, name, desc: code });
const toOption = ({ code, name }: Named) => ({ code, name });
const namesById = (rows: Named[]) => Object.fromEntries(rows.map(({ id, name }) => [id, name]));

const systemSettings: Record<string, string> = {
  QD_ONLY_SHARE_STORE: 'N',
  QD_OPEN_SMALL_LOANS: 'N',
  ORDER_ALL_NUMBER: '50',
  ORDER_MODEL_NUMBER: '10',
};

const field = (name: string, options: Record<string, string>) => ({
  field: name,
  dictList: Object.entries(options).map(([code, name]) => ({ code, name })),
});

/** The filters of the lists with these form codes. */
const forms: Record<string, ReturnType<typeof field>[]> = {
  custAssessNotice: [
    field('noticeStatus', {
      ISSUED: '待确认',
      INAPPEAL: '申诉中',
      APPEALED: '申诉待确认',
      CONFIRMED: '已确认',
      APPEALCONFIRMED: '申诉已确认',
    }),
    field('noticeType', { ZDGF: '终端规范', ZHKH: '综合考核' }),
  ],
};

const regionNames = ['', 'provinceName', 'cityName', 'districtName', 'townName'];

export const lookupFamily = [
  ...main({
    'GET /comm/dict.nd': ({ fields }) => ({ list: dictionary(fields.pid) }),
    'GET /comm/sysconfig.nd': ({ fields }) => ({ data: systemSettings[fields.key] ?? 'N' }),
    'GET /comm/systemConfigFormItem.nd': ({ fields }) => ({
      systemConfigForm: { paramList: forms[fields.formCode] ?? [] },
    }),
    'GET /comm/orderStatusDictCode.nd': () => ({
      list: Object.values(statusesOf).map(({ maker: [code, name] }) => ({ code, name })),
    }),

    'GET /comm/queryMatkl.nd': ({ world, fields }) => ({
      // Stores list the product families by brand.
      matklList:
        `${fields.type}` === '2'
          ? Object.entries(brands).map(([code, name]) => ({ code, name }))
          : world.materialGroups.map(toIdOption),
    }),
    'GET /comm/queryMatklCode.nd': ({ world, fields }) => ({
      list: world.materialGroups
        .filter(({ id }) => !fields.catalogId || `${id}` === `${fields.catalogId}`)
        .map(toOption),
    }),
    'GET /comm/queryOrg.nd': ({ world }) => {
      const orgList = world.organisations.map(toIdOption);
      return { orgList, list: orgList };
    },
    'GET /comm/queryAgentOrg.nd': ({ world }) => ({
      orgList: world.organisations.map(toOption),
      matklList: world.materialGroups.map(toOption),
    }),
    'GET /comm/queryOrgAndMatkl.nd': ({ world }) => ({
      fwOrgsGroupMap: namesById(world.organisations),
      productGroupMap: namesById(world.materialGroups),
      orgMatkl: Object.fromEntries(
        world.materialGroups.map(({ id, orgId, name }) => [`${orgId}-${id}`, name]),
      ),
    }),
    'POST /comm/findOrgByCustomer.nd': ({ world }) => ({
      code: '0',
      list: world.organisations.map(org => ({
        ORG_ID: org.id,
        ORG_CODE: org.code,
        ORG_NAME: org.name,
      })),
    }),

    'GET /comm/fxDict.nd': ({ world, account }) => ({
      list: distributorsOf(world, customerOf(world, account)).map(distributor => ({
        code: distributor.customerCode,
        name: distributor.customerName,
      })),
    }),
    'GET /comm/fxDictKdvCode.nd': ({ world, account }) => ({
      list: distributorsOf(world, customerOf(world, account)).map(distributor => ({
        code: distributor.kdvCode,
        name: distributor.customerName,
      })),
    }),
    'GET /comm/querySalesShopInfoList.nd': ({ world, account, fields }) => {
      const customer = customerOf(world, account);
      return {
        custmerCode: customer.customerCode,
        custmerMdmCode: customer.customerCode,
        custmerName: customer.customerName,
        list: world.stores
          .filter(
            store =>
              store.customerId === customer.id &&
              store.name.includes(fields.searchStr ?? '') &&
              (!Number(fields.exclusiveShop) || store.isExclusiveShop),
          )
          .map(({ countyCode, countyName, ...store }) => ({
            ...store,
            countyCode,
            countyName,
            districtCode: countyCode,
            districtName: countyName,
            isSpeclalShop: `${store.isExclusiveShop}`,
          })),
      };
    },
    'POST /comm/findCustomerShopInfoList.nd': ({ world, account }) => {
      const customer = customerOf(world, account);
      return {
        list: world.stores
          .filter(store => store.customerId === customer.id)
          .map(store => ({
            customerShopId: store.id,
            customerShopName: store.name,
            customerInfoId: customer.id,
            customerInfoName: customer.customerName,
            ifDistributorShop: '0',
            isExclusiveShop: store.isExclusiveShop,
            isSinkShop: store.isSinkShop,
          })),
      };
    },
    'POST /report/getExclusiveShopByKdvCode.nd': ({ world, fields }) => {
      const customer = world.customers.find(customer => customer.kdvCode === fields.kdvCode);
      return world.stores
        .filter(store => store.customerId === customer?.id && store.isExclusiveShop)
        .map(store => ({ kdvCode: store.kdvCode, searchTerm: store.name }));
    },
    'GET /customer/findFollowPeople.nd': ({ world, account }) => ({
      data: world.accounts
        .filter(user => user.customerId === account.customerId && user.status === 'active')
        .map(({ id, userName: name, account }) => ({ id, name, account })),
    }),

    'GET /customer/getRegin.nd': ({ fields }) => ({ list: regionsIn(fields.pCode) }),
    'POST /customer/getCity.nd': ({ fields }) => ({ list: regionsIn(fields.proviceCode) }),
    'POST /customer/getDistrict.nd': ({ fields }) => ({ list: regionsIn(fields.cityCode) }),
    'POST /customer/getTown.nd': ({ fields }) => ({ list: regionsIn(fields.districtCode) }),
    'POST /comm/region.nd': ({ fields }) => ({
      regionList: regionsIn(fields.id || 0).map(({ code, name, level }) => ({
        id: code,
        [regionNames[level] ?? 'name']: name,
      })),
    }),
    'GET /comm/aMapV5Placeext.nd': ({ fields }) => {
      const towns = regions.filter(
        ({ level, parent }, index) =>
          level === 4 &&
          // Without a region, only the first town of each district.
          (fields.region ? parent.startsWith(fields.region) : regions[index - 1]?.level === 3),
      );
      const pois = towns.map(({ name, parent }, index) => ({
        name: `${fields.searchstr}（${name}）`,
        address: `${name}${index * 12 + 6}号`,
        adcode: parent.slice(0, 6),
      }));
      return { data: { count: pois.length, pois } };
    },

    'GET /fast/report/custShopYearReport.nd': () => ({ list: [] }),
    'GET /fast/userReport/orderType.nd': ({ world, fields }) => {
      const order = world.orders.find(({ id }) => `${id}` === `${fields.orderId}`);
      return { list: [{ orderType: orderTypes[order?.type ?? 'common'][0] }] };
    },
    'GET /log/writeLog.nd': () => ({}),
  }),
  ...mainOpen({ 'POST /qvzerror/save.api': () => ({}) }),
];
