import { MainApiClient as api, ask, options, optionsOf } from '../../../api';
import {
  askPage,
  dayOf,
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

export const loadReportStores = () =>
  options(api.reportInstallRepair_queryShopInfond_POST, {}, { key: 'kdvCode', name: 'fullName' });

/** Loads the brands of a product. A model has one, a type of product several. */
export async function loadBrands({
  product,
}: Pick<ReportLine, 'product'>): Promise<Partial<ReportLine>> {
  if (!product?.model) {
    const query = { spartId: product?.id };
    const brands = await options(
      api.reportInstallRepair_queryBrandBySpartIdnd_POST,
      query,
      brandNames,
    );
    return { brands, brand: undefined };
  }
  const { model: productCode, colour } = product;
  const brandRecord = await ask(api.reportInstallRepair_queryBrandByProductCodend_POST, {
    productCode,
    colour,
  });
  const brands = optionsOf(brandRecord ? [brandRecord] : [], brandNames);
  return { brands, brand: brands[0] };
}

/** Like `loadBrands`, but a failure doesn't stop the form: the field for the brand then offers a retry. */
export const tryToLoadBrands = (line: Pick<ReportLine, 'product'>): Promise<Partial<ReportLine>> =>
  loadBrands(line).catch(() => ({}));

const lineOf = (product: ReportProduct, isDraft: boolean): ReportLine => ({
  service: serviceOf(product.installRepairType),
  product: productOf(product),
  quantity: product.num,
  brands: [],
  buyDate: dayOf(product.documentDate),
  proofs: [],
  draft: isDraft ? product.id : undefined,
});

export const blankReportLine = () => lineOf({ installRepairType: 1, num: 1 }, false);

/** Form values from the page's params, with the brands of known models. */
export async function loadServiceReport(params: Partial<ReportParams>): Promise<ServiceReport> {
  const { userPhone = '', userName = '', userAddress = '', type, store, productArr } = params;
  const { province, city, district, town } = params;
  const lines = productArr?.map(product => lineOf(product, type === '4')) ?? [blankReportLine()];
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
        ...(line.product?.model && (await tryToLoadBrands(line))),
      })),
    ),
  };
}

/** Opens the picker for a bought product, or for a type of product. */
export async function pickReportedProduct(
  { phone, store }: ServiceReport,
  { service }: ReportLine,
) {
  if (!phone) throw new ShownError('请输入用户手机号');
  if (!store) throw new ShownError('请选择所属门店');
  const product = await askPage<ChosenProduct>(
    'SelectProduct',
    { installRepairType: service.key, userPhone: phone, storeKdvCode: store.key },
    'callBck',
  );
  return product && productOf(product);
}
