import { View } from 'react-native';
import { palette, Slider, AtomicStyles as s, Text } from '../../../ComponentLibrary';

/** The best score is the last number in the question: "服务态度(满分20)". */
const bestOf = (question: string) => Number(question.match(/\d+/g)?.at(-1) ?? 100);

const marksOf = (best: number) =>
  best === 20 ? [0, 5, 10, 15, 20] : [0, Math.round(best / 2), best];

interface Props {
  /** "第一题 …" */
  question: string;
  score: number;
  /** Without it, the score is read-only. */
  onChange?: (score: number) => void;
}

export function ScoreQuestion({ question, score, onChange }: Props) {
  const best = bestOf(question);
  const smallText = [s.fSize(12), s.lh(17), s.color(palette.muted)];
  return (
    <View style={s.pt(12)}>
      <View style={[s.udr, s.uac, { gap: 12 }]}>
        <Text style={[s.uf1, s.fSize(14), s.lh(20), s.color(palette.ink)]}>
          {question}
          <Text style={s.color(palette.alert)}> *</Text>
        </Text>
        <View style={[s.minw(44), s.h(28), s.radiusA(6), s.uac, s.ujc, s.bgColor('#ECF8F8')]}>
          <Text style={[s.fSize(15), s.fWeight('600'), s.color(palette.accent)]}>{score}</Text>
        </View>
      </View>
      <View style={[s.udr, s.ujb, s.mt(10)]}>
        <Text style={smallText}>不满意0</Text>
        <Text style={smallText}>满意{best}</Text>
      </View>
      <Slider
        label={question}
        max={best}
        defaultValue={score}
        disabled={!!onChange}
        onChange={onChange}
      />
      <View style={[s.udr, s.ujb, s.plr(4)]}>
        {marksOf(best).map(mark => (
          <View key={mark} style={[s.w(20), s.uac]}>
            <View style={[s.w_(1), s.h(5), s.bgColor(palette.idle)]} />
            <Text style={[s.fSize(11), s.lh(16), s.color(palette.faint)]}>{mark}</Text>
          </View>
        ))}
      </View>
    </View>
  );
}
