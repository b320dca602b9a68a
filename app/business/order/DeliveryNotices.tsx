import { NoteBar } from '../../components/screen/NoteBar';
import { getMsgInfo } from '../../core/CommonUtils';

const deliveryNotice = 14187495683;
/** Ids of the messages that are shown with a sale to an end user. */
const saleNotices = [
  deliveryNotice,
  14187495767,
  14187495772,
  14187496797,
  14187496805,
  14187495874,
];

/** The maker's current notices about sending goods. */
export function DeliveryNotices({ entry: forSale }: { entry?: boolean }) {
  const notices = (forSale ? saleNotices : [deliveryNotice]).flatMap(
    id => getMsgInfo(id)?.join('') || [],
  );
  return notices.length > 0 && <NoteBar>{notices.join('\n')}</NoteBar>;
}
