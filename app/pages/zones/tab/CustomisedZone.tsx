import { MainApiClient as api, pages } from '../../../api';
import type { Id } from '../../../api/records/common';
import { Card, ListScreen, NavigationService, ProductRow } from '../../../ComponentLibrary';

interface Model {
  modelId?: Id;
  id?: Id;
  modelName?: string;
  productName?: string;
  productId?: Id;
  importInfo?: string;
  orgName?: string;
}

const idOf = ({ modelId, id }: Model) => modelId ?? id;

/** Models that are made to order. */
export const CustomisedZone = () => (
  <ListScreen<Model>
    load={() => pages(api.product_queryModelListnd_GET, {}, { unpaged: true })}
    keyOf={idOf}
    row={model => {
      const open = () =>
        NavigationService.navigate('CustomizeProductDetail', { modelId: idOf(model) });
      return (
        <Card>
          <ProductRow
            picture={{ productId: model.productId }}
            name={model.modelName ?? model.productName ?? ''}
            specs={[model.importInfo]}
            notes={[model.orgName]}
            onPress={open}
          />
        </Card>
      );
    }}
    empty="空白页搜索"
  />
);
