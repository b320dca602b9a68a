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
  /** Shown beside the order's number. Default: its status. */
  status?: string;
  /** Empty tags are left out. */
  tags: (string | false | undefined)[];
  highlightedTags?: (string | false | undefined)[];
  children: ReactNode;
}

/** A sale in a list. `children` contains its goods and actions. */
export function SaleCard({
  order,
  status = order.status,
  tags,
  highlightedTags = [],
  children,
}: Props) {
  const { customerCode, customerName, documentDate, activityName } = order;
  return (
    <Card title={order.documentNum} right={status}>
      <View style={[s.udr, s.uWrap, { gap: 4 }]}>
        {highlightedTags.map(
          (tag, index) => !!tag && <Tag key={index} text={tag} colour={palette.alert} />,
        )}
        {tags.map((tag, index) => !!tag && <Tag key={index} text={tag} />)}
      </View>
      <SmallPrintRow left={joined('-', customerCode, customerName)} right={documentDate} />
      {!!activityName && <SmallPrintRow left={activityName} />}
      {children}
    </Card>
  );
}
