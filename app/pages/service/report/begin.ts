import { MainApiClient as api, ask, options, optionsOf } from '../../../api';
import {
  askPage,
  dayOf,
  ifNotRefused,
  type ReportParams,
  type ReportProduct,
  ShownError,
} from '../../../ComponentLibrary';
import { session } from '../../../core/store';
import {
  type ChosenProduct,
  productOf,
  type ReportLine,
  type ServiceReport,
  serviceOf,
} from './report';

const brandNames = { key: 'brandId', name: 'brandName' };

export const reportStores = () =>
  options(api.reportInstallRepair_queryShopInfond_POST, {}, { key: 'kdvCode', name: 'fullName' });

/** A model has one brand; of a kind of product there are several. */
export async function brandsOf({
  product,
}: Pick<ReportLine, 'product'>): Promise<Partial<ReportLine>> {
  if (!product?.model) {
    const kind = { spartId: product?.id };
    const brands = await options(
      api.reportInstallRepair_queryBrandBySpartIdnd_POST,
      kind,
      brandNames,
    );
    return { brands, brand: undefined };
  }
  const { model: productCode, colour } = product;
  const found = await ask(api.reportInstallRepair_queryBrandByProductCodend_POST, {
    productCode,
    colour,
  });
  const brands = optionsOf(found ? [found] : [], brandNames);
  return { brands, brand: brands[0] };
}

const lineOf = (given: ReportProduct, draft: boolean): ReportLine => ({
  service: serviceOf(given.installRepairType),
  product: productOf(given),
  quantity: given.num,
  brands: [],
  bought: dayOf(given.documentDate),
  proofs: [],
  draft: draft ? given.id : undefined,
});

export const blankReportLine = () => lineOf({ installRepairType: 1, num: 1 }, false);

/** A report with all that is known where it was begun. */
export async function beginServiceReport(params: Partial<ReportParams>): Promise<ServiceReport> {
  const { userPhone = '', userName = '', userAddress = '', type, store, productArr } = params;
  const { province, city, district, town } = params;
  const lines = productArr?.map(given => lineOf(given, type === '4')) ?? [blankReportLine()];
  return {
    phone: userPhone,
    contact: userName,
    street: userAddress,
    regions: { province, city, district, town },
    store: store?.kdvCode ? { key: store.kdvCode, name: store.fullName ?? '' } : undefined,
    storePhone: session().account?.mobile ?? '',
    lines: await Promise.all(
      lines.map(async line => ({
        ...line,
        ...(line.product?.model && (await ifNotRefused(brandsOf(line)))),
      })),
    ),
  };
}

/** Something that the end user has bought in the store, or another kind of product. */
export async function pickReportedProduct(
  { phone, store }: ServiceReport,
  { service }: ReportLine,
) {
  if (!phone) throw new ShownError('请输入用户手机号');
  if (!store) throw new ShownError('请选择所属门店');
  const chosen = await askPage<ChosenProduct>(
    'SelectProduct',
    { installRepairType: service.key, userPhone: phone, storeKdvCode: store.key },
    'callBck',
  );
  return chosen && productOf(chosen);
}
