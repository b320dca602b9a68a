import { dms, pages } from '../../api';
import {
  gradeOf,
  StockFacts,
  type StockQuery,
  stockTerms,
  useParams,
  volume,
} from '../../ComponentLibrary';
import { isOne } from '../../core/CommonUtils';
import { KindTag } from './KindTag';
import { ProductPicker } from './ProductPicker';

/** Lets the user pick a product from one of the dealer's own warehouses. */
export default function Commodity() {
  const query = useParams<StockQuery>();
  return (
    <ProductPicker
      load={(text, pageNo) =>
        pages(
          dms(
            'findInventoryProductList',
            { terms: stockTerms(query, text), page: { pageNo, pageSize: 10 }, _loading: true },
            { as: 'dealer', silent: true },
          ),
        )
      }
      row={stock => (
        <StockFacts
          stock={stock}
          grade={gradeOf(stock)}
          counts={[
            ['可用', stock.bigQty],
            ['实际', stock.totalBig],
            ['占用', Number(stock.bigQtyLock) || '无'],
          ]}
          notes={[
            ['仓库: ', stock.warehouseName],
            ['', stock.materialGroupName],
            ['', stock.materialCode],
            ['', stock.volume && volume(stock.volume)],
          ]}
          right={<KindTag name={isOne(stock.taoji) ? '套机' : '单机'} />}
        />
      )}
    />
  );
}
