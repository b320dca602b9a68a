import type { ReactElement } from 'react';
import type { StockRow } from '../../api/records/stock';
import { Card, ListScreen, useParams } from '../../ComponentLibrary';
import type { PageOf } from '../../core/frames/usePages';
import { useTake } from './useTake';

interface Props {
  /** A page of what fits the text; nothing is asked before there is one. */
  load: (text: string, pageNo: number) => Promise<PageOf<StockRow>>;
  row: (row: StockRow) => ReactElement;
}

/** Finds one product by its model or code, for the document that another page enters. */
export function ProductPicker({ load, row }: Props) {
  const { type } = useParams<{ type: string }>();
  const take = useTake();
  return (
    <ListScreen<StockRow>
      title="产品信息"
      search={{ term: 'text', placeholder: '请输入产品型号', initial: type, minLength: 3 }}
      load={async ({ text }, pageNo) =>
        text ? load(`${text}`, pageNo) : { list: [], totalPage: 0 }
      }
      row={one => <Card onPress={() => take(one)}>{row(one)}</Card>}
      empty="空白页库存"
      // Nothing has been searched for yet.
      emptyText={({ text }) => (text ? undefined : '输入产品型号后查询')}
    />
  );
}
