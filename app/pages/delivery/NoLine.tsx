import type { Id } from '../../api/records/common';
import { joined, type Shipping, ShippingScreen, useParams } from '../../ComponentLibrary';
import { loadMakerShipping } from './maker';

async function load(id?: Id): Promise<Shipping> {
  const shipping = await loadMakerShipping({ id });
  return {
    ...shipping,
    notes: shipping.notes.map(note => {
      const { courierCompany, courierCode } =
        note.stations.find(station => station.courierCompany) ?? {};
      return {
        ...note,
        rows: [
          ['快递：', joined(' | ', courierCompany, courierCode), { when: courierCompany }],
          ...note.rows,
        ],
      };
    }),
  };
}

/** The delivery of partners' goods, which are sent by express. It can only be viewed. */
export default function NoLine() {
  const { id, code } = useParams<'NoLine'>();
  return <ShippingScreen load={() => load(id)} code={code} />;
}
