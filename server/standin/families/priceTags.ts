import { type Context, main, mainOpen, page } from '../kit';
import { picture, svg, text } from '../picture';
import type { World } from '../world';
import {
  boundsOf,
  draftOf,
  makeTags,
  prepareTag,
  priceOf,
  productsWithTags,
} from '../world/priceTags';
import { type Product, productOf } from '../world/products';

/** The odd spellings are the back end's own. */
const template = {
  id: 77,
  tempsizeSupbig: '600x400mm',
  tempsizeSupbigRatio: '3:2',
  tempsizeSupbigNote: '适合堆头',
  tempsizeBig: '420x297mm',
  tempsizeBigRatio: 'A3',
  tempsizeBigNote: '适合大家电',
  tempsizeMid: '297x210mm',
  tempsizeMidRatio: 'A4',
  tempsizeMidNote: '适合多数展台',
  tempsizeSamll: '105x74mm',
  sizeSamllRatio: 'A7',
  sizeSamllNote: '适合小家电',
};

const sizes: Record<string, [value: string, ratio: string]> = {
  supbig: [template.tempsizeSupbig, template.tempsizeSupbigRatio],
  big: [template.tempsizeBig, template.tempsizeBigRatio],
  mid: [template.tempsizeMid, template.tempsizeMidRatio],
  samll: [template.tempsizeSamll, template.sizeSamllRatio],
};

const sizeFields = (templateFormat = '') => {
  const [templateValue, templateRatio] = sizes[templateFormat] ?? [];
  return { templateFormat, templateValue, templateRatio };
};

const pictureAt = (origin: string, productId: number, format: string, price: string) =>
  `${origin}/kdvapi/priceTag/picture/${productId}/${format}/${price}`;

const matchingProducts = (products: Product[], { fields }: Pick<Context, 'fields'>) =>
  products.filter(
    ({ model, group }) =>
      model.includes(fields.searchModel ?? '') &&
      (!fields.catalogId || `${group.id}` === `${fields.catalogId}`) &&
      (!fields.matklCode || group.code === fields.matklCode),
  );

const stockNum = (world: World, dealer: number, { id }: Product) =>
  world.stock
    .filter(({ customerId, productId }) => customerId === dealer && productId === id)
    .reduce((sum, { totalBig }) => sum + totalBig, 0);

function labelledRow({ world, account }: Context, product: Product) {
  const { price, added } = draftOf(world, account.customerId, product.id);
  const [retailPriceL, retailPriceH] = boundsOf(product);
  return {
    id: product.id,
    productId: product.id,
    productModel: product.model,
    sellingPoint: product.text,
    retailPrice: product.retailPrice,
    isZHST: '0',
    modifyPrice: price,
    tagStatus: added ? '1' : '0',
    retailPriceL,
    retailPriceH,
    stockNum: stockNum(world, account.customerId, product),
  };
}

type Row = ReturnType<typeof labelledRow>;

const pageAnswer = <T>(rows: T[], { fields }: Context) => {
  const { list, totalRows: totalCount } = page(rows, fields);
  return { data: { list, totalCount } };
};

const addedProducts = ({ world, account }: Context) =>
  productsWithTags(world).filter(({ id }) => draftOf(world, account.customerId, id).added);

export const priceTagFamily = [
  ...main({
    'GET /productPriceTag/queryProductTagList.nd': context => {
      const { sortField, sortType } = context.fields;
      const rows = matchingProducts(productsWithTags(context.world), context).map(product =>
        labelledRow(context, product),
      );
      const sortValue = (row: Row) => Number(row[sortField as 'retailPrice' | 'stockNum']) || 0;
      if (sortType)
        rows.sort((a, b) => (sortValue(a) - sortValue(b)) * (sortType === 'asc' ? 1 : -1));
      return pageAnswer(rows, context);
    },
    'GET /productPriceTag/countAddTag.nd': context => ({ data: addedProducts(context).length }),
    'POST /productPriceTag/save.nd': ({ world, account, fields }) => {
      for (const tag of fields.custProductPriceTagVos) prepareTag(world, account.customerId, tag);
    },
    'GET /productPriceTag/listOptional.nd': context => {
      const { world, account, fields } = context;
      const rows = matchingProducts(addedProducts(context), context).map(product => {
        const draft = draftOf(world, account.customerId, product.id);
        return {
          id: product.id,
          productId: product.id,
          b2bName: product.name,
          template,
          showPrice: priceOf(draft, product),
          displayed: product.id % 5 ? 1 : 0,
          ...sizeFields(draft.formats[fields.custShopId]),
        };
      });
      return pageAnswer(rows, context);
    },
    'POST /productPriceTag/preview.nd': ({ fields, origin }) => ({
      data: {
        url: pictureAt(origin, fields.productId, fields.templateFormat, fields.showPrice),
      },
    }),
    'POST /productPriceTag/batchSave.nd': ({ world, account, fields }) =>
      makeTags(world, account.customerId, fields.priceTagVos),

    'GET /priceTag/count.nd': ({ world, account }) => ({
      data: world.priceTags.made.filter(priceTag => priceTag.customerId === account.customerId)
        .length,
    }),
    'GET /priceTag/pageList.nd': ({ world, account, fields, origin }) => {
      const rows = world.priceTags.made
        .filter(({ customerId }) => customerId === account.customerId)
        .map(tag => ({ tag, product: productOf(world, tag.productId) }))
        .filter(({ product }) => product.model.includes(fields.modle ?? ''));
      const { list: content, totalRows } = page(rows, fields);
      return {
        data: {
          totalRows,
          content: content.map(({ tag, product }) => ({
            id: tag.id,
            b2bName: product.name,
            createdDate: tag.created,
            ...sizeFields(tag.format),
            pictureUrl: pictureAt(origin, product.id, tag.format, tag.price),
          })),
        },
      };
    },
  }),
  ...mainOpen({
    'GET /priceTag/picture/{productId}/{format}/{price}': ({ world, fields }) => {
      const { name, model } = productOf(world, fields.productId);
      const [length = 297, width = 210] = (sizes[fields.format]?.[0] ?? '').match(/\d+/g) ?? [];
      const moveDown = (share: number, drawing: string) =>
        `<g transform="translate(0 ${share * Number(width)})">${drawing}</g>`;
      const size = Number(width) / 8;
      return picture(
        svg(
          Number(length),
          Number(width),
          '#fff',
          moveDown(-0.25, text(name, size, '#262626')) +
            moveDown(0, text(model, size * 0.7, '#86909C')) +
            moveDown(0.27, text(`¥${fields.price}`, size * 1.8, '#D9161C')),
        ),
      );
    },
  }),
];
