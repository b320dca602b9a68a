import { type ReactNode, useState } from 'react';
import { ScrollView, View } from 'react-native';
import type { Option } from '../../../api/options';
import { AtomicStyles as s } from '../../../core/AtomicStyles';
import { Button } from '../../../core/controls/Button';
import { IconSvg } from '../../../core/controls/IconSvg';
import { Text } from '../../../core/controls/Text';
import { useDismissal } from '../../../core/kit/useDismissal';
import { type Answers, all, type Choice, chosenNames, idOf } from './criteria';
import type { LoadedOptions } from './useOptions';

const teal = '#00AAA6';
const dark = '#262626';

interface Props {
  choices: Choice[];
  answers: Answers;
  options: LoadedOptions;
  onAnswer: (changes: Answers) => void;
  onFilter?: () => unknown;
}

const isChosen = (answer: Option[], option: Option) =>
  option.key === '' ? !chosenNames(answer) : answer.some(chosen => chosen.key === option.key);

/** What a tap on an option makes of the choice; nothing chosen is all. */
function tapped(choice: Choice, answer: Option[], option: Option): Option[] {
  if (option.key === '') return [];
  const chosen = isChosen(answer, option);
  if (choice.kind === 'choices') {
    return chosen ? answer.filter(other => other.key !== option.key) : [...answer, option];
  }
  return chosen && choice.toggle ? [] : [option];
}

const Row = ({ option, chosen, onPress }: { option: Option; chosen: boolean; onPress(): void }) => (
  <Button
    role="radio"
    aria-checked={chosen}
    style={[s.h(44), s.plr(15), s.udr, s.uac, s.ujb]}
    onPress={onPress}
  >
    <Text style={[s.uf1, s.fSize(14), s.color(chosen ? teal : dark)]}>{option.name}</Text>
    {chosen && <IconSvg type="maskSelected" width={16} height={10} newfill={teal} />}
  </Button>
);

/** Drops down below the bar, over the list; the back key or Escape closes it. */
function Menu({ onClose, children }: { onClose: () => void; children: ReactNode }) {
  const menu = useDismissal(onClose);
  return (
    <View ref={menu} style={[s.upa, s.top(44), s.left(0), s.right(0), s.h_(2000)]}>
      <ScrollView
        style={[s.maxh(356), { flexGrow: 0 }, s.bgColor('#fff'), s.bt(0.5), s.bdColor('#EEE')]}
      >
        {children}
      </ScrollView>
      <Button
        accessibilityLabel="关闭"
        style={[s.uf1, s.bgColor('rgba(0,0,0,.45)')]}
        onPress={onClose}
      />
    </View>
  );
}

/** The quick choices above a list; the options open right below them. */
export function FilterBar({ choices, answers, options, onAnswer, onFilter }: Props) {
  const [openId, setOpen] = useState<string>();
  const open = choices.find(choice => idOf(choice) === openId);
  const answerOf = (choice: Choice) => (answers[idOf(choice)] as Option[] | undefined) ?? [];

  async function toggle(choice: Choice) {
    if (open === choice) return setOpen(undefined);
    await options.load(choice);
    setOpen(idOf(choice));
  }
  function pick(choice: Choice, option: Option) {
    onAnswer({ [idOf(choice)]: tapped(choice, answerOf(choice), option) });
    if (choice.kind === 'choice') setOpen(undefined);
  }

  return (
    <View style={s.zindex(8)}>
      <View style={[s.h(44), s.udr, s.uac, s.bgColor('#fff')]}>
        {choices.map(choice => {
          const names = chosenNames(answerOf(choice));
          const colour = names || open === choice ? teal : dark;
          return (
            <Button
              key={idOf(choice)}
              style={[s.uf1, s.h100, s.plr(8), s.udr, s.uac, s.ujc]}
              onPress={() => toggle(choice)}
            >
              <Text numberOfLines={1} style={[s.fSize(13), s.color(colour)]}>
                {names || choice.label}
              </Text>
              <IconSvg
                type={open === choice ? 'new_iconshaixuanUp' : 'new_iconshaixuanDown'}
                width={12}
                height={12}
                style={s.ml(2)}
                newfill={colour}
              />
            </Button>
          );
        })}
        {onFilter && (
          <Button style={[s.h100, s.plr(12), s.udr, s.uac]} onPress={onFilter}>
            <Text style={[s.fSize(13), s.color(dark)]}>筛选</Text>
            <IconSvg type="filter_icon" width={14} height={14} style={s.ml(2)} newfill={dark} />
          </Button>
        )}
      </View>
      {open && (
        <Menu key={openId} onClose={() => setOpen(undefined)}>
          {[all, ...(options.of(open).options ?? []).filter(option => option.key !== '')].map(
            option => (
              <Row
                key={option.key}
                option={option}
                chosen={isChosen(answerOf(open), option)}
                onPress={() => pick(open, option)}
              />
            ),
          )}
        </Menu>
      )}
    </View>
  );
}
