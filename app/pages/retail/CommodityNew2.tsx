import { dms, pages } from '../../api';
import { StockFacts, type StockQuery, useParams } from '../../ComponentLibrary';
import { ProductPicker } from './ProductPicker';

/** Lets the user pick any product by its code. Shows the quantity that can be supplied. */
export default function CommodityNew2() {
  const { orgId = '' } = useParams<StockQuery>();
  return (
    <ProductPicker
      load={(productCode, pageNo) =>
        pages(
          dms(
            'findProductListLikeCode',
            { orgId, productCode, page: { pageNo, pageSize: 10 }, _loading: true },
            { as: 'dealer', silent: true },
          ),
          { list: 'products' },
        )
      }
      row={stock => (
        <StockFacts stock={stock} name={stock.productName} notes={[['可供量: ', stock.bigQty]]} />
      )}
    />
  );
}
