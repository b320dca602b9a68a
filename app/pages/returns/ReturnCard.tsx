import { View } from 'react-native';
import type { DeskDocument } from '../../api/records/returns';
import {
  type Action,
  Actions,
  Card,
  GoodsLines,
  SmallPrintRow,
  AtomicStyles as s,
  Tag,
} from '../../ComponentLibrary';
import { HostConfig } from '../../core/HostConfig';

type DeskLine = NonNullable<DeskDocument['itemList']>[0];

interface Props<Row> {
  row: Row;
  status?: string;
  type?: string;
  /** A text with the number of the related document. */
  related?: string | false;
  /** The customer or supplier. */
  partner?: string;
  counts: (line: DeskLine) => [label: string, count: unknown][];
  actions: Action<Row>[];
}

/** An order with returnable goods, or a return, as a card in a list. */
export function ReturnCard<Row extends DeskDocument>(props: Props<Row>) {
  const { row, status = row.statusName, type, related, partner, counts, actions } = props;
  const goods = (row.itemList ?? []).map(line => ({
    picture: HostConfig.productPicture(line.productCode),
    name: line.model,
    counts: counts(line),
    showsZeros: true,
  }));
  return (
    <Card title={row.documentNum} right={status}>
      <View style={[s.udr, s.uWrap, { gap: 4 }]}>
        <Tag text={row.orgName} />
        <Tag text={type} />
      </View>
      {related && <SmallPrintRow left={related} />}
      <SmallPrintRow left={partner} right={row.documentDate} />
      <GoodsLines goods={goods} />
      <Actions of={actions} row={row} />
    </Card>
  );
}
