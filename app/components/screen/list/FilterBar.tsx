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
import { answerText, type CriterionValues, idOf } from './answers';
import type { BarCriterion, ChoiceCriterion, CriterionValue, Terms } from './criteria';
import { Menu } from './Menu';
import { isChoice } from './useOptions';
import type { ListTerms } from './useTerms';

/** With a single required option there is nothing to choose. */
const hasNoChoice = (criterion: BarCriterion) =>
  isChoice(criterion) &&
  criterion.required &&
  Array.isArray(criterion.options) &&
  criterion.options.length === 1;

/** Lets the user choose in a sheet. Returns the previous answer if it is closed. */
async function askForAnswer(
  criterion: Exclude<BarCriterion, ChoiceCriterion>,
  answer: CriterionValue,
  terms: Terms,
): Promise<CriterionValue> {
  const { kind, label: title } = criterion;
  const { start, end } = (answer ?? {}) as FilterDates;
  if (kind === 'switch') return !answer;
  if (kind === 'dates')
    return (await pickRange({ ...criterion.calendar?.(), title, start, end })) ?? answer;
  if (kind === 'pick') {
    const pickedOption = await criterion.pick(terms);
    return pickedOption ? [pickedOption] : answer;
  }
  const date = await pickDate({ ...criterion.calendar?.(), title, type: kind, value: start });
  return date ? { start: date } : answer;
}

interface FilterButtonProps {
  of: BarCriterion;
  list: ListTerms;
  /** As wide as its text. The others share the remaining width. */
  wide?: boolean;
  open?: boolean;
  /** Opens or closes the options of a choice. Without a choice it closes the open ones. */
  onOpen?: (choice?: ChoiceCriterion) => unknown;
}

/** A filter above the list, with its current value. */
export function FilterButton({ of: criterion, list, wide, open, onOpen }: FilterButtonProps) {
  const { terms, answers, changeAnswers } = list;
  const { kind, label = '', refusal } = criterion;
  const id = idOf(criterion);
  const fullText = answerText(criterion, answers[id]);
  // Omits the current year, because there is little room.
  const text =
    kind === 'dates' ? fullText.replaceAll(`${new Date().getFullYear()}-`, '') : fullText;
  const lacksClearButton =
    isChoice(criterion) || (criterion.initial && !('initialOnce' in criterion));
  const isFixed = hasNoChoice(criterion);
  const colour = open || text || answers[id] === true ? palette.accent : palette.ink;
  const icon = kind !== 'switch' && !isFixed && `new_iconshaixuan${open ? 'Up' : 'Down'}`;

  async function press() {
    if (refusal) throw new ShownError(refusal);
    if (isChoice(criterion)) return onOpen?.(criterion);
    onOpen?.();
    return changeAnswers({ [id]: await askForAnswer(criterion, answers[id], terms) });
  }
  return (
    <View style={[wide ? s.plr(6) : s.uf1, s.h100, s.udr, s.uac, s.ujc]}>
      <Button
        disabled={isFixed}
        style={[{ flexShrink: 1 }, s.h100, s.pl(6), s.udr, s.uac]}
        onPress={press}
      >
        <Text numberOfLines={1} style={[{ flexShrink: 1 }, s.fSize(13), s.color(colour)]}>
          {text || label}
        </Text>
        {icon && (!text || lacksClearButton) && (
          <IconSvg type={icon} width={12} height={12} style={s.ml(2)} newfill={colour} />
        )}
      </Button>
      {!!text && !lacksClearButton && (
        <Button
          accessibilityLabel={`清空${label}`}
          style={[s.h100, s.plr(6), s.ujc]}
          onPress={() => changeAnswers({ [id]: undefined } as CriterionValues)}
        >
          <IconSvg type="iconqingchu" width={13} height={13} newfill={palette.idle} />
        </Button>
      )}
    </View>
  );
}

interface Props {
  bar: BarCriterion[];
  list: ListTerms;
  /** Opens the drawer with further filters. */
  onFilter?: () => unknown;
}

/** Filters above a list. Options open below the bar, other filters in a sheet. */
export function FilterBar({ bar, list, onFilter }: Props) {
  const { answers, options, changeAnswers } = list;
  const [openId, setOpenId] = useState<string>();
  const openChoice = bar.filter(isChoice).find(choice => idOf(choice) === openId);
  const close = () => setOpenId(undefined);

  async function toggle(choice?: ChoiceCriterion) {
    if (!choice || choice === openChoice) return close();
    await options.load(choice);
    setOpenId(idOf(choice));
  }
  return (
    <View style={s.zindex(8)}>
      <View style={[s.h(44), s.udr, s.uac, s.bgColor('#fff'), !bar.length && s.uje]}>
        {bar.map(criterion => (
          <FilterButton
            key={idOf(criterion)}
            of={criterion}
            list={list}
            wide={criterion.kind === 'dates'}
            open={criterion === openChoice}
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
      {openChoice && (
        <Menu
          key={openId}
          choice={openChoice}
          options={options.of(openChoice).options ?? []}
          answer={(answers[idOf(openChoice)] as Option[] | undefined) ?? []}
          onAnswer={chosenOptions => changeAnswers({ [idOf(openChoice)]: chosenOptions })}
          onClose={close}
        />
      )}
    </View>
  );
}
