import type { Id } from '../../../api/records/common';
import type { MakerOrderDetail, MakerOrderLine } from '../../../api/records/orders';
import { Actions, NavigationService, useParams } from '../../../ComponentLibrary';

/** An unpaid order can only be cancelled as a whole, and its lines have no states yet. */
export const isUnpaid = ({ orderHeader }: MakerOrderDetail) =>
  ['WAITPAYRESULT', 'UNPAYED'].includes(orderHeader.orderStatusCode);

interface Props {
  line: MakerOrderLine;
  /** If given, the lines can't be cancelled while the order is unpaid. */
  order?: MakerOrderDetail;
}

/** A button that cancels one line of an order. Hidden if that isn't possible. */
export function CancelLine({ line, order }: Props) {
  const { id = '' } = useParams<{ id: Id }>();
  return (
    <Actions
      row={line}
      of={[
        {
          label: '取消',
          when: ({ canCancel }) => canCancel === 'Y' && !(order && isUnpaid(order)),
          run: ({ id: itemid }) => NavigationService.navigate('Ordercancel', { id, itemid }),
        },
      ]}
    />
  );
}
