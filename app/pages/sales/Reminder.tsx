import { NoteBar } from '../../ComponentLibrary';
import { getMsgInfo } from '../../core/CommonUtils';

/** What to think of before goods leave, as long as the maker has something to say about it. */
export function Reminder() {
  const told = getMsgInfo(14187495683)?.join('');
  return told && <NoteBar>{told}</NoteBar>;
}
