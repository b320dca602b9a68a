import { NoteBar } from '../../components/screen/NoteBar';
import { getMsgInfo } from '../../core/CommonUtils';

const leaves = 14187495683;
/** These are also shown while a sale is entered or read. */
const entered = [leaves, 14187495767, 14187495772, 14187496797, 14187496805, 14187495874];

/** The maker's hints on sending goods, if there are any now. */
export function Reminder({ entry }: { entry?: boolean }) {
  const told = (entry ? entered : [leaves]).flatMap(id => getMsgInfo(id)?.join('') || []);
  return told.length > 0 && <NoteBar>{told.join('\n')}</NoteBar>;
}
