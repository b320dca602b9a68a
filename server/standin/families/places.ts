import { bare, main, mainOpen, map } from '../kit';
import { picture, svg } from '../picture';
import type { World } from '../world';
import { regionsIn } from '../world/regions';
import type { Store } from '../world/stores';

interface Choice {
  code: string;
  name: string;
}

const matching = (choices: Choice[], word = '') =>
  choices.filter(({ code, name }) => code.includes(word) || name.includes(word));

const branches = ['青岛分行', '崂山支行', '黄岛支行', '市南支行'];
export const banks = ['中国工商银行', '中国建设银行', '中国农业银行', '青岛银行'].flatMap(
  (bank, row) =>
    branches.map((branch, column) => ({ code: `10${row}${column}`, name: `${bank}${branch}` })),
);
const suppliers = ['青岛展装工程有限公司', '济南会展制作有限公司', '烟台木作装饰有限公司'].map(
  (name, index) => ({ code: `G${100 + index}`, name }),
);
const managers = ['孙经理', '周经理', '郑经理'].map((name, index) => ({
  code: `M${20 + index}`,
  name,
}));

/** The nearest store to a point. Its region serves as the region of the point. */
function addressAt({ stores }: World, location = '') {
  const [longitude = 0, latitude = 0] = location.split(',').map(Number);
  const distance = (store: Store) =>
    Math.hypot(store.longitude - longitude, store.latitude - latitude);
  return stores.reduce((nearest, store) => (distance(store) < distance(nearest) ? store : nearest));
}

/** The drawing of a map tile: streets, a river and a park. It is always the same for the same tile. */
function streets(x: number, y: number) {
  const offset = (n: number) => 20 + ((x * 73 + y * 151 + n * 97) % 200);
  const road = (path: string, width: number) =>
    `<path d="${path}" stroke="#fff" stroke-width="${width}" fill="none"/>`;
  const park = `<rect x="${offset(1)}" y="${offset(2)}" width="70" height="50" rx="8" fill="#d9ecd3"/>`;
  const river =
    x % 4 ? '' : '<path d="M60 0Q110 128 60 256" stroke="#c3dff0" stroke-width="26" fill="none"/>';
  return svg(
    256,
    256,
    '#eef0ec',
    park +
      river +
      road('M0 128H256M128 0V256', 10) +
      road(`M0 ${offset(3)}H256M${offset(4)} 0V256`, 4),
  );
}

/** The regions of one level with the field names of the merchants' registration. */
const regionOptions = (parent: unknown, prefix: string) =>
  regionsIn(parent).map(({ code, name }) => ({
    id: code,
    [`${prefix}Code`]: code,
    [`${prefix}Name`]: name,
  }));

export const placeFamily = [
  ...map({
    'POST /v3/geocode/regeo': ({ fields, world }) => {
      const { provinceName, cityName, countyName, countyCode, townName } = addressAt(
        world,
        fields.location,
      );
      return bare({
        status: '1',
        info: 'OK',
        regeocode: {
          formatted_address: `${provinceName}${cityName}${countyName}${townName}海岸路18号`,
          addressComponent: {
            province: provinceName,
            city: cityName,
            district: countyName,
            adcode: countyCode?.slice(0, 6),
            streetNumber: { street: '海岸路', number: '18号' },
          },
        },
      });
    },
    'GET /tile': ({ fields }) => picture(streets(Number(fields.x), Number(fields.y))),
  }),
  ...main({
    'GET /distributeBoothReport/findSupplierComboBox.nd': ({ fields }) => ({
      data: matching(suppliers, fields.searchKeyWord),
    }),
    'POST /distributeBoothReport/findOfficeManagerForApp.nd': ({ fields }) => ({
      list: matching(managers, fields.queryParams?.[0]?.searchKeyWords),
    }),
  }),
  ...mainOpen({
    'GET /distributor/findBankInfoCombobox.api': ({ fields }) => ({
      list: matching(banks, fields.searchKeywords),
    }),
    'GET /IntentionCust/apply.htm': ({ world }) => ({
      provicesList: regionOptions(0, 'province'),
      baseMatklList: world.materialGroups.map(({ id, code, name }) => ({
        id,
        matklCode: code,
        matklName: name,
      })),
    }),
    'POST /IntentionCust/getCity.nd': ({ fields }) => regionOptions(fields.proviceId, 'city'),
    'POST /IntentionCust/getDistrict.nd': ({ fields }) => regionOptions(fields.cityId, 'district'),
    'POST /IntentionCust/getTown.nd': ({ fields }) => regionOptions(fields.districtId, 'town'),
  }),
];
