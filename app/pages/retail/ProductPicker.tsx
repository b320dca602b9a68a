import type { ReactElement } from 'react';
import type { StockRow } from '../../api/records/stock';
import { Card, ListScreen, useParams } from '../../ComponentLibrary';
import type { PageOf } from '../../core/frames/usePages';
import { useReturnRow } from './useReturnRow';

interface Props {
  /** Loads a page of the products that match the text. Only called once there is a text. */
  load: (text: string, pageNo: number) => Promise<PageOf<StockRow>>;
  row: (row: StockRow) => ReactElement;
}

/** Finds a product by its model or code, and returns it to the page that opened the picker. */
export function ProductPicker({ load, row }: Props) {
  const { type: initialText } = useParams<{ type: string }>();
  const returnRow = useReturnRow();
  return (
    <ListScreen<StockRow>
      title="产品信息"
      search={{ term: 'text', placeholder: '请输入产品型号', initial: initialText, minLength: 3 }}
      load={async ({ text }, pageNo) =>
        text ? load(`${text}`, pageNo) : { list: [], totalPage: 0 }
      }
      row={stock => <Card onPress={() => returnRow(stock)}>{row(stock)}</Card>}
      empty="空白页库存"
      emptyText={({ text }) => (text ? undefined : '输入产品型号后查询')}
    />
  );
}
