import type { Id } from '../../../api/records/common';
import type { MakerOrderDetail, MakerOrderLine } from '../../../api/records/orders';
import { Actions, NavigationService, useParams } from '../../../ComponentLibrary';

/** Before it is paid an order has no states, and is called off as a whole. */
export const isUnpaid = ({ orderHeader }: MakerOrderDetail) =>
  ['WAITPAYRESULT', 'UNPAYED'].includes(orderHeader.orderStatusCode);

interface Props {
  line: MakerOrderLine;
  /** Where its state has a say. */
  order?: MakerOrderDetail;
}

/** Calls off one line of an order, where that can still be done. */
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
