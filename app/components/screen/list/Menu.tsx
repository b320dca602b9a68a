import { ScrollView, View } from 'react-native';
import type { Option } from '../../../api/options';
import { AtomicStyles as s } from '../../../core/AtomicStyles';
import { Button } from '../../../core/controls/Button';
import { IconSvg } from '../../../core/controls/IconSvg';
import { Text } from '../../../core/controls/Text';
import { useDismissal } from '../../../core/kit/useDismissal';
import { palette } from '../../../core/palette';
import { allOptions, type ChoiceCriterion } from './criteria';

/** The chosen options after a tap. An empty list means all. */
function chosenAfterTap(
  { kind, toggle, required }: ChoiceCriterion,
  answer: Option[],
  option: Option,
): Option[] {
  if (option.key === '' && !required) return [];
  const others = answer.filter(other => other.key !== option.key);
  const wasChosen = others.length < answer.length;
  if (kind === 'choices') return wasChosen ? others : [...answer, option];
  return wasChosen && toggle && !required ? [] : [option];
}

const Row = ({ option, chosen, onPress }: { option: Option; chosen: boolean; onPress(): void }) => (
  <Button
    role="radio"
    aria-checked={chosen}
    style={[s.h(44), s.plr(15), s.udr, s.uac, s.ujb]}
    onPress={onPress}
  >
    <Text style={[s.uf1, s.fSize(14), s.color(chosen ? palette.accent : palette.ink)]}>
      {option.name}
    </Text>
    {chosen && <IconSvg type="maskSelected" width={16} height={10} newfill={palette.accent} />}
  </Button>
);

interface Props {
  choice: ChoiceCriterion;
  options: Option[];
  answer: Option[];
  onAnswer: (answer: Option[]) => void;
  onClose: () => void;
}

/** Options below the bar, over the list. The back key or Escape closes them. */
export function Menu({ choice, options, answer, onAnswer, onClose }: Props) {
  const { dialog } = useDismissal(onClose);
  const shownOptions = choice.required
    ? options
    : [allOptions, ...options.filter(({ key }) => key !== '')];
  const isChosen = ({ key }: Option) =>
    key === ''
      ? !answer.some(chosenOption => chosenOption.key !== '')
      : answer.some(chosenOption => chosenOption.key === key);
  return (
    <View ref={dialog} style={[s.upa, s.top(44), s.left(0), s.right(0), s.h_(2000)]}>
      <ScrollView
        style={[s.maxh(356), { flexGrow: 0 }, s.bgColor('#fff'), s.bt(0.5), s.bdColor('#EEE')]}
      >
        {shownOptions.map(option => (
          <Row
            key={option.key}
            option={option}
            chosen={isChosen(option)}
            onPress={() => {
              onAnswer(chosenAfterTap(choice, answer, option));
              if (choice.kind === 'choice') onClose();
            }}
          />
        ))}
      </ScrollView>
      <Button
        accessibilityLabel="关闭"
        style={[s.uf1, s.bgColor('rgba(0,0,0,.45)')]}
        onPress={onClose}
      />
    </View>
  );
}
