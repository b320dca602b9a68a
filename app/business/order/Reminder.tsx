import { NoteBar } from '../../components/screen/NoteBar';
import { getMsgInfo } from '../../core/CommonUtils';

const leaves = 14187495683;
/** Also what concerns whoever enters or looks through a sale. */
const entered = [leaves, 14187495767, 14187495772, 14187496797, 14187496805, 14187495874];

/** What to think of before goods leave, as long as the maker has something to say about it. */
export function Reminder({ entry }: { entry?: boolean }) {
  const told = (entry ? entered : [leaves]).flatMap(id => getMsgInfo(id)?.join('') || []);
  return told.length > 0 && <NoteBar>{told.join('\n')}</NoteBar>;
}
