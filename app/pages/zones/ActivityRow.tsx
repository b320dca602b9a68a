import type { ComponentProps } from 'react';
import type { ActivityLine } from '../../api/records/activities';
import { moneyNotes } from '../../business/order/activity';
import { badgesOf, joined, ProductRow, volume } from '../../ComponentLibrary';

type Row = ComponentProps<typeof ProductRow>;

/** Props of `ProductRow` for a product of an activity. */
export const activityRow = (line: Partial<ActivityLine>): Row => ({
  picture: { productId: line.productInfoId },
  name: line.productCode ?? line.productInfoZzprdmodel ?? '',
  badges: badgesOf(line.productLabel),
  specs: [line.brand, line.color, line.volume && volume(line.volume), line.priceGroupName],
  price: line.billPrice ?? 0,
  listPrice: line.standardPrice || undefined,
  notes: [joined('  ', ...moneyNotes(line))],
});

export const ActivityRow = ({ line, ...row }: Partial<Row> & { line: Partial<ActivityLine> }) => (
  <ProductRow {...activityRow(line)} {...row} />
);
