import type { ReactNode } from 'react';
import { View } from 'react-native';
import type { SalesOrder } from '../../api/records/sales';
import {
  Card,
  joined,
  palette,
  SmallPrintRow,
  AtomicStyles as s,
  Tag,
} from '../../ComponentLibrary';

interface Props {
  order: SalesOrder;
  /** Beside its number, where that is more than its status. */
  status?: string;
  /** What is missing leaves no gap. */
  tags: (string | false | undefined)[];
  /** Those that stand out. */
  marks?: (string | false | undefined)[];
  children: ReactNode;
}

/** One sale, as every list of them shows it; its goods and what can be done follow. */
export function SaleCard({ order, status = order.status, tags, marks = [], children }: Props) {
  const { customerCode, customerName, documentDate, activityName } = order;
  return (
    <Card title={order.documentNum} right={status}>
      <View style={[s.udr, s.uWrap, { gap: 4 }]}>
        {marks.map((tag, at) => !!tag && <Tag key={at} text={tag} colour={palette.alert} />)}
        {tags.map((tag, at) => !!tag && <Tag key={at} text={tag} />)}
      </View>
      <SmallPrintRow left={joined('-', customerCode, customerName)} right={documentDate} />
      {!!activityName && <SmallPrintRow left={activityName} />}
      {children}
    </Card>
  );
}
