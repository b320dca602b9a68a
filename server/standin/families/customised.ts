import { main, refuse } from '../kit';
import type { World } from '../world';
import { netPolicies } from '../world/prices';

/** Models that are made to order, in several sizes and colours. */
const modelsIn = ({ products, materialGroups }: World) =>
  materialGroups.flatMap(group => {
    const variants = products
      .filter(product => product.group.id === group.id && !product.unpriced)
      .slice(0, 6);
    return variants[0] && [201, 203, 204].includes(group.id)
      ? [{ id: 900 + group.id, name: `定制${group.name}`, variants, first: variants[0] }]
      : [];
  });

/** The attributes of a variant: its size, which is the first word of the description, and its colour. */
const attributes = ({ text, colour }: World['products'][0]) => `${text.split(' ')[0]},${colour}`;

export const customisedFamily = main({
  'GET /product/queryModelList.nd': ({ world }) => ({
    list: modelsIn(world).map(({ id, name, first }) => ({
      modelId: id,
      modelName: name,
      productId: first.id,
      importInfo: first.text,
      orgName: first.org.name,
    })),
  }),
  'GET /product/showModelProductInfo.nd': ({ world, fields }) => {
    const { name, variants, first } =
      modelsIn(world).find(({ id }) => `${id}` === `${fields.modelId}`) ?? refuse('定制商品不存在');
    const { org, group, text } = first;
    return {
      product: {
        id: first.id,
        orgId: org.id,
        orgCode: org.code,
        productName: name,
        importInfo: text,
      },
      modelInfo: {
        matklId: group.id,
        productId: first.id,
        productAttr: {
          productId: first.id,
          attrProduct: Object.fromEntries(
            variants.map(variant => [variant.id, attributes(variant)]),
          ),
        },
      },
      versionList: netPolicies(first),
    };
  },
});
