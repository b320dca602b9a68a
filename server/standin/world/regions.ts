interface Region {
  /** The 12-digit code of the administrative divisions. */
  code: string;
  name: string;
  /** The code of the region above; 0 for provinces. */
  parent: string;
  level: 1 | 2 | 3 | 4;
}

/** Codes have 2 digits for provinces, 4 for cities and 6 for districts; towns are numbered. */
const tree = `
11 北京市
  1101 市辖区
    110105 朝阳区:建外街道,望京街道,三里屯街道
    110108 海淀区:中关村街道,学院路街道,上地街道
31 上海市
  3101 市辖区
    310104 徐汇区:漕河泾街道,田林街道
    310115 浦东新区:陆家嘴街道,花木街道,张江镇
32 江苏省
  3201 南京市
    320102 玄武区:新街口街道,玄武门街道
    320115 江宁区:东山街道,秣陵街道
  3205 苏州市
    320508 姑苏区:平江街道,沧浪街道
37 山东省
  3701 济南市
    370102 历下区:解放路街道,千佛山街道
    370112 历城区:山大路街道,洪家楼街道
  3702 青岛市
    370202 市南区:香港中路街道,八大湖街道
    370211 黄岛区:长江路街道,薛家岛街道,灵珠山街道
    370212 崂山区:中韩街道,沙子口街道,北宅街道
    370281 胶州市:阜安街道,中云街道,李哥庄镇
    370285 莱西市:水集街道,望城街道
    370290 高新区`;

const fullCode = (code: string) => code.padEnd(12, '0');

export const regions: Region[] = tree
  .trim()
  .split('\n')
  .flatMap(line => {
    const [, code = '', name = '', towns] = /(\d+) ([^:]+):?(.*)/.exec(line) ?? [];
    const parent = code.length > 2 ? fullCode(code.slice(0, -2)) : '0';
    const region: Region = {
      code: fullCode(code),
      name,
      parent,
      level: (code.length / 2) as 1 | 2 | 3,
    };
    const below = (towns ? towns.split(',') : []).map<Region>((town, index) => ({
      code: fullCode(`${code}00${index + 1}`),
      name: town,
      parent: region.code,
      level: 4,
    }));
    return [region, ...below];
  });

const regionCalled = (name: string) => regions.find(region => region.name === name);

export const regionsIn = (parent: unknown) =>
  regions.filter(region => region.parent === `${parent}`);

/** The codes and names of a town and its regions, with the field names of stores and addresses. */
export function regionFields(province: string, city: string, district: string, town: string) {
  const code = (name: string) => regionCalled(name)?.code ?? '';
  return {
    provinceCode: code(province),
    provinceName: province,
    cityCode: code(city),
    cityName: city,
    countyCode: code(district),
    countyName: district,
    townCode: code(town),
    townName: town,
  };
}

/** The regions from the province down to this one. */
function regionPath(code?: string): Region[] {
  const region = regions.find(region => region.code === code);
  return region ? [...regionPath(region.parent), region] : [];
}

/** The names and codes of a region and those above it, with the field names of orders. The town may be missing. */
export function townNames(code?: string) {
  const [province, city, county, town] = regionPath(code);
  return {
    province: province?.name,
    provinceId: province?.code,
    city: city?.name,
    cityId: city?.code,
    county: county?.name,
    countyId: county?.code,
    town: town?.name,
    townId: town?.code,
  };
}

/** A town with its regions, with the field names of customers and reports. */
export function regionOf(code?: string) {
  const { province, provinceId, city, cityId, county, countyId, town, townId } = townNames(code);
  return {
    provinceName: province,
    provinceCode: provinceId,
    cityName: city,
    cityCode: cityId,
    districtName: county,
    districtCode: countyId,
    townName: town,
    townCode: townId,
  };
}
