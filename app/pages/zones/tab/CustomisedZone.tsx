import { MainApiClient as api, pages } from '../../../api';
import type { CustomisedModel } from '../../../api/records/zones';
import { Card, ListScreen, NavigationService, ProductRow } from '../../../ComponentLibrary';

const idOf = ({ modelId, id }: CustomisedModel) => modelId ?? id ?? '';

export const CustomisedZone = () => (
  <ListScreen<CustomisedModel>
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
