import { Toast } from '../../core/kit';
import { Mask } from '../../core/popups/Mask';
import { open } from '../../core/popups/open';
import { lastOf, type Regions } from './cascade';
import { RegionSheet, sheet } from './RegionSheet';
import { allRegions } from './sources';
import { type LoadRegions, useRegions } from './useRegions';

export interface RegionQuestion {
  title?: string;
  /** How far down: 2 for province and city, 3 for the district, 4 for the town. */
  levels?: 2 | 3 | 4;
  value?: Regions;
  load?: LoadRegions;
  /** What the user should know before choosing, in red. */
  note?: string;
  /** The last choice counts once it is confirmed; told when it is missing. */
  confirm?: string;
  /** Told when the sheet is closed and what holds then doesn't go down to the last level. */
  unfinished?: string;
  /** Closed early, it hands over what is chosen so far. */
  partly?: boolean;
}

interface Props extends RegionQuestion {
  answer: (regions?: Regions) => void;
}

function Picker({ levels = 4, value, load = allRegions, answer, ...question }: Props) {
  const regions = useRegions(load, value);
  const { chosen, lists, level } = regions.cascade;
  const last = lastOf(levels);
  const complete = !!chosen[last];
  const { title, note, confirm, unfinished, partly } = question;

  function close() {
    // Some districts have no towns: an empty one completes the choice.
    const isAtEnd = lists[level]?.length === 0;
    const completed = isAtEnd ? { ...chosen, [last]: { key: '', name: '' } } : undefined;
    const answered = partly ? chosen : completed;
    if (unfinished && !isAtEnd && !(answered ?? value)?.[last]) Toast.info(unfinished);
    answer(answered);
  }
  return (
    <Mask visible popup maskClosable title={title} onClose={close} style={sheet}>
      <RegionSheet
        title={title}
        note={note}
        levels={levels}
        regions={regions}
        onDone={confirm ? undefined : answer}
        onClose={close}
        onConfirm={confirm ? () => (complete ? answer(chosen) : Toast.fail(confirm)) : undefined}
      />
    </Mask>
  );
}

/** `const region = await pickRegion({ value })`: nothing when the user thinks better of it. */
export const pickRegion = (question: RegionQuestion = {}) =>
  open<Regions>(answer => <Picker {...question} answer={answer} />);
