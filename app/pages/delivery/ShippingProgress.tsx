import { MainApiClient as api, ask } from '../../api';
import {
  type Action,
  cancelErpOrder,
  loadReceipts,
  type Shipping,
  ShippingScreen,
  ShownError,
  useParams,
} from '../../ComponentLibrary';
import { loadAdvice, seekAdvice } from './advice';
import { loadMakerShipping, type MakerNote } from './maker';

const actionsOf = (note: MakerNote): Action<unknown>[] => [
  cancelErpOrder(note),
  {
    label: '确认收货',
    when: () =>
      note.goods.length &&
      `${note.orgCode}` === '1160' &&
      note.stations.some(({ statusCode }) => statusCode === 'kd17'),
    async send() {
      if (note.signed) throw new ShownError('该发货单已确认收货', 'info');
      await ask(api.order_confirmReceiptnd_POST, { sapId: note.id }, { ok: [0] });
    },
    done: '收货成功',
  },
];

async function load(query: Parameters<typeof loadMakerShipping>[0]): Promise<Shipping> {
  const { isPickup, ...shipping } = await loadMakerShipping(query);
  const { advice } = await loadAdvice(shipping.code);
  return {
    ...shipping,
    advice,
    actions: [
      { ...seekAdvice(shipping.code), when: () => shipping.status === '发货中' && !isPickup },
    ],
    notes: shipping.notes.map(note => {
      const { sapOrderCode } = note;
      return {
        ...note,
        actions: actionsOf(note),
        route: { order: sapOrderCode ?? '', system: 'KDV' },
        receipts: async () => (sapOrderCode ? loadReceipts(sapOrderCode) : []),
      };
    }),
  };
}

/** The deliveries of an order to the maker, until they are received. */
export default function ShippingProgress() {
  const { id, orderCode, code } = useParams<'ShippingProgress'>();
  return <ShippingScreen load={() => load({ id, orderCode })} code={code} />;
}
