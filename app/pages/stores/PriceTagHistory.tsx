import { MainApiClient as api, pages } from '../../api';
import type { PriceTag } from '../../api/records/priceTags';
import {
  type Action,
  Actions,
  Card,
  Facts,
  ListScreen,
  NavigationService,
  savePriceTag,
  sharePicture,
} from '../../ComponentLibrary';
import { sizeLine } from './tags/size';

const actions: Action<PriceTag>[] = [
  { label: '下载', run: ({ pictureUrl }) => savePriceTag(pictureUrl) },
  { label: '转发', run: ({ pictureUrl }) => sharePicture(pictureUrl) },
  {
    label: '查看',
    main: true,
    run: ({ pictureUrl: url }) => NavigationService.navigate('PriceTagView', { url }),
  },
];

export default function PriceTagHistory() {
  return (
    <ListScreen<PriceTag>
      title="历史价签"
      search={{ term: 'modle', placeholder: '请输入产品型号' }}
      load={(terms, pageNo) =>
        pages(api.priceTag_pageListnd_GET, { ...terms, pageNo, pageSize: 10 })
      }
      row={tag => (
        <Card title={tag.b2bName}>
          <Facts
            small
            rows={[
              ['规格：', sizeLine(tag)],
              ['生成时间：', tag.createdDate],
            ]}
          />
          <Actions of={actions} row={tag} />
        </Card>
      )}
      keyOf={({ pictureUrl, createdDate }) => `${pictureUrl} ${createdDate}`}
      empty="暂无数据"
    />
  );
}
