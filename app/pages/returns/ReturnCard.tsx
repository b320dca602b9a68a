import { View } from 'react-native';
import type { Id } from '../../api/records/common';
import {
  type Action,
  Actions,
  Card,
  Framed,
  GoodsLines,
  Pair,
  AtomicStyles as s,
} from '../../ComponentLibrary';
import { HostConfig } from '../../core/HostConfig';

export interface DeskLine {
  productCode: Id;
  model: string;
  /** Of an order: sold. Of a return: taken in, or shipped out. */
  shippedBqty?: Id;
  /** Pieces of a return. */
  borderedQty?: Id;
}

/** An order from which goods can go back, or a return. */
export interface DeskRow<Line> {
  id: Id;
  documentNum: string;
  statusName?: string;
  orgName?: string;
  documentDate?: string;
  itemList?: Line[];
}

interface Props<Row, Line> {
  row: Row & DeskRow<Line>;
  status?: string;
  type?: string;
  /** The other document that belongs to it. */
  related?: string | false;
  /** Who gives the goods back, or gets them. */
  partner?: string;
  counts: (line: Line) => [label: string, count: unknown][];
  actions: Action<Row>[];
}

/** A row of a desk at which goods go back. */
export function ReturnCard<Row, Line extends DeskLine>(props: Props<Row, Line>) {
  const { row, status = row.statusName, type, related, partner, counts, actions } = props;
  const goods = (row.itemList ?? []).map(line => ({
    picture: HostConfig.productPicture(line.productCode),
    name: line.model,
    counts: counts(line),
    zeros: true,
  }));
  return (
    <Card title={row.documentNum} right={status}>
      <View style={[s.udr, s.uWrap, { gap: 4 }]}>
        <Framed text={row.orgName} />
        <Framed text={type} />
      </View>
      {related && <Pair left={related} />}
      <Pair left={partner} right={row.documentDate} />
      <GoodsLines goods={goods} />
      <Actions of={actions} row={row} />
    </Card>
  );
}
