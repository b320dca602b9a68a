import { Toast } from '../../core/kit';
import { Mask } from '../../core/popups/Mask';
import { open } from '../../core/popups/open';
import { lastOf, type Regions } from './cascade';
import { RegionSheet, sheetStyle } from './RegionSheet';
import { allRegions } from './sources';
import { type LoadRegions, useRegions } from './useRegions';

export interface RegionQuestion {
  title?: string;
  /** 2: province and city; 3: also the district; 4: also the town. */
  levels?: 2 | 3 | 4;
  value?: Regions;
  load?: LoadRegions;
  /** A note above the regions, in red. */
  note?: string;
  /** The choice must be confirmed. This message is shown if it is incomplete. */
  confirm?: string;
  /** Shown when the sheet is closed and the resulting choice is incomplete. */
  incompleteMessage?: string;
  /** Closing the sheet returns the choice so far. */
  returnsPartial?: boolean;
}

interface Props extends RegionQuestion {
  answer: (regions?: Regions) => void;
}

function Picker({ levels = 4, value, load = allRegions, answer, ...question }: Props) {
  const regions = useRegions(load, value, levels);
  const { chosen, lists, level } = regions.cascade;
  const lastLevel = lastOf(levels);
  const isComplete = !!chosen[lastLevel];
  const { title, note, confirm, incompleteMessage, returnsPartial } = question;

  function close() {
    // Some districts have no towns: an empty one completes the choice.
    const isAtEnd = lists[level]?.length === 0;
    const completed = isAtEnd ? { ...chosen, [lastLevel]: { key: '', name: '' } } : undefined;
    const result = returnsPartial ? chosen : completed;
    if (incompleteMessage && !isAtEnd && !(result ?? value)?.[lastLevel])
      Toast.info(incompleteMessage);
    answer(result);
  }
  return (
    <Mask visible popup maskClosable title={title} onClose={close} style={sheetStyle}>
      <RegionSheet
        title={title}
        note={note}
        levels={levels}
        regions={regions}
        onDone={confirm ? undefined : answer}
        onClose={close}
        onConfirm={confirm ? () => (isComplete ? answer(chosen) : Toast.fail(confirm)) : undefined}
      />
    </Mask>
  );
}

/** `const region = await pickRegion({ value })`: undefined if the user closes the sheet. */
export const pickRegion = (question: RegionQuestion = {}) =>
  open<Regions>(answer => <Picker {...question} answer={answer} />);
