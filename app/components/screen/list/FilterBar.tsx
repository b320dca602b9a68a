import { useState } from 'react';
import { View } from 'react-native';
import type { Option } from '../../../api/options';
import { AtomicStyles as s } from '../../../core/AtomicStyles';
import { Button } from '../../../core/controls/Button';
import { IconSvg } from '../../../core/controls/IconSvg';
import { Text } from '../../../core/controls/Text';
import { palette } from '../../../core/palette';
import { ShownError } from '../../../core/ShownError';
import { pickDate, pickRange } from '../../calendar/pickDate';
import type { FilterDates } from '../../filter/fields';
import { type CriterionValues, idOf, shownOf } from './answers';
import type { ChoiceCriterion, CriterionValue, Quick, Terms } from './criteria';
import { Menu } from './Menu';
import { isChoice } from './useOptions';
import type { ListTerms } from './useTerms';

/** One option that always stands leaves nothing to choose. */
const isSettled = (criterion: Quick) =>
  isChoice(criterion) &&
  criterion.required &&
  Array.isArray(criterion.options) &&
  criterion.options.length === 1;

/** Asks in a sheet; closed without an answer, the former one stays. */
async function ask(
  criterion: Exclude<Quick, ChoiceCriterion>,
  answer: CriterionValue,
  terms: Terms,
): Promise<CriterionValue> {
  const { kind, label: title } = criterion;
  const { start, end } = (answer ?? {}) as FilterDates;
  if (kind === 'switch') return !answer;
  if (kind === 'dates')
    return (await pickRange({ ...criterion.calendar?.(), title, start, end })) ?? answer;
  if (kind === 'pick') {
    const picked = await criterion.pick(terms);
    return picked ? [picked] : answer;
  }
  const date = await pickDate({ ...criterion.calendar?.(), title, type: kind, value: start });
  return date ? { start: date } : answer;
}

interface AskedProps {
  of: Quick;
  list: ListTerms;
  /** As wide as it needs; the others share the rest. */
  wide?: boolean;
  /** Its options are in sight. */
  open?: boolean;
  /** Shows the options of a choice, or puts them away. Without a choice it closes the open menu. */
  onOpen?: (choice?: ChoiceCriterion) => unknown;
}

/** One question, and what narrows the list by it now. */
export function CriterionHead({ of: criterion, list, wide, open, onOpen }: AskedProps) {
  const { terms, answers, answer } = list;
  const { kind, label = '', refusal } = criterion;
  const id = idOf(criterion);
  const whole = shownOf(criterion, answers[id]);
  // There is little room, and most days are of this year.
  const shown = kind === 'dates' ? whole.replaceAll(`${new Date().getFullYear()}-`, '') : whole;
  const lasting = isChoice(criterion) || (criterion.initial && !('initialOnce' in criterion));
  const settled = isSettled(criterion);
  const colour = open || shown || answers[id] === true ? palette.accent : palette.ink;
  const icon = kind !== 'switch' && !settled && `new_iconshaixuan${open ? 'Up' : 'Down'}`;

  async function press() {
    if (refusal) throw new ShownError(refusal);
    if (isChoice(criterion)) return onOpen?.(criterion);
    onOpen?.();
    return answer({ [id]: await ask(criterion, answers[id], terms) });
  }
  return (
    <View style={[wide ? s.plr(6) : s.uf1, s.h100, s.udr, s.uac, s.ujc]}>
      <Button
        disabled={settled}
        style={[{ flexShrink: 1 }, s.h100, s.pl(6), s.udr, s.uac]}
        onPress={press}
      >
        <Text numberOfLines={1} style={[{ flexShrink: 1 }, s.fSize(13), s.color(colour)]}>
          {shown || label}
        </Text>
        {icon && (!shown || lasting) && (
          <IconSvg type={icon} width={12} height={12} style={s.ml(2)} newfill={colour} />
        )}
      </Button>
      {!!shown && !lasting && (
        <Button
          accessibilityLabel={`清空${label}`}
          style={[s.h100, s.plr(6), s.ujc]}
          onPress={() => answer({ [id]: undefined } as CriterionValues)}
        >
          <IconSvg type="iconqingchu" width={13} height={13} newfill={palette.idle} />
        </Button>
      )}
    </View>
  );
}

interface Props {
  bar: Quick[];
  list: ListTerms;
  /** Opens what else can narrow the list. */
  onFilter?: () => unknown;
}

/** What narrows a list right above it: options drop down from the bar, all else has a sheet. */
export function FilterBar({ bar, list, onFilter }: Props) {
  const { answers, options, answer } = list;
  const [openId, setOpen] = useState<string>();
  const open = bar.filter(isChoice).find(choice => idOf(choice) === openId);
  const close = () => setOpen(undefined);

  async function toggle(choice?: ChoiceCriterion) {
    if (!choice || choice === open) return close();
    await options.load(choice);
    setOpen(idOf(choice));
  }
  return (
    <View style={s.zindex(8)}>
      <View style={[s.h(44), s.udr, s.uac, s.bgColor('#fff'), !bar.length && s.uje]}>
        {bar.map(criterion => (
          <CriterionHead
            key={idOf(criterion)}
            of={criterion}
            list={list}
            wide={criterion.kind === 'dates'}
            open={criterion === open}
            onOpen={toggle}
          />
        ))}
        {onFilter && (
          <Button
            style={[s.h100, s.plr(12), s.udr, s.uac]}
            onPress={() => {
              close();
              onFilter();
            }}
          >
            <Text style={[s.fSize(13), s.color(palette.ink)]}>筛选</Text>
            <IconSvg
              type="filter_icon"
              width={14}
              height={14}
              style={s.ml(2)}
              newfill={palette.ink}
            />
          </Button>
        )}
      </View>
      {open && (
        <Menu
          key={openId}
          choice={open}
          options={options.of(open).options ?? []}
          answer={(answers[idOf(open)] as Option[] | undefined) ?? []}
          onAnswer={chosen => answer({ [idOf(open)]: chosen })}
          onClose={close}
        />
      )}
    </View>
  );
}
