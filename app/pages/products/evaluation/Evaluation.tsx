import { View } from 'react-native';
import type { EvaluationRecord, FollowUp } from '../../../api/records/evaluations';
import { Button, IconSvg, palette, AtomicStyles as s, Text } from '../../../ComponentLibrary';
import { EvaluationMediaStrip } from './EvaluationMediaStrip';
import { attachmentsOf, masked } from './media';

const pale = [s.fSize(12), s.lh(17), s.color(palette.muted)];

/** Who said it, and when. */
const Author = ({ creator, createdDateStr }: Partial<EvaluationRecord>) => (
  <View style={[s.udr, s.uac, s.mb(8)]}>
    <View style={[s.w(28), s.h(28), s.radiusA(14), s.uac, s.ujc, s.bgColor('#E0F5F4')]}>
      <IconSvg type="iconmendian" width={16} height={16} newfill={palette.accent} />
    </View>
    <Text style={[s.uf1, s.ml(8), s.fSize(13), s.color(palette.ink)]}>{masked(creator)}</Text>
    <Text style={pale}>{createdDateStr}</Text>
  </View>
);

/** What was rated, and the unit it is rated in. */
const scoresOf = (of: Partial<EvaluationRecord>): [name: string, score: unknown, unit: string][] =>
  Number(of.type) === 2
    ? [
        ['物流配送', of.scoreDelivery, '星'],
        ['商品包装', of.scorePackaging, '星'],
        ['服务态度', of.scoreService, '星'],
      ]
    : [
        ['产品', of.scoreProduct, '分'],
        ['价格', of.scorePrice, '分'],
        ['利润', of.scoreProfit, '分'],
      ];

interface WordsProps extends FollowUp {
  /** Stands in for the text. */
  without?: string;
  onPress?: () => unknown;
}

function Words({ remark, remarkUrlEntity, without = '用户未填写文字评价', onPress }: WordsProps) {
  const text = (
    <Text style={[s.fSize(14), s.lh(21), s.color(remark ? palette.ink : palette.muted)]}>
      {remark || without}
    </Text>
  );
  return (
    <View style={s.mt(8)}>
      {onPress ? <Button onPress={onPress}>{text}</Button> : text}
      <EvaluationMediaStrip attachments={attachmentsOf(remarkUrlEntity)} />
    </View>
  );
}

/** What the author added later. */
function FollowUps({ of = [] }: { of?: FollowUp[] }) {
  const [first] = of;
  if (!first) return null;
  return (
    <View style={[s.mt(12), s.pt(10), s.bt(1), s.bdColor(palette.chip)]}>
      <View style={[s.udr, s.ujb]}>
        <Text style={[s.fSize(13), s.color('#FF6010')]}>用户追评</Text>
        <Text style={pale}>{first.createdDateStr}</Text>
      </View>
      {of.map((one, place) => (
        <Words key={place} {...one} />
      ))}
    </View>
  );
}

interface Props {
  of: Partial<EvaluationRecord>;
  /** Leaves out what was added later. */
  brief?: boolean;
  /** Leaves out its author. */
  unsigned?: boolean;
  /** What a tap on its text opens. */
  onPress?: () => unknown;
}

/** What a dealer thinks of a product or of a delivery, as others may read it. */
export const Evaluation = ({ of, brief, unsigned, onPress }: Props) => (
  <View>
    {!unsigned && <Author {...of} />}
    <View style={[s.udr, s.uWrap, { columnGap: 16 }]}>
      {scoresOf(of).map(([name, score, unit]) => (
        <Text key={name} style={pale}>
          {name}{' '}
          <Text style={s.color(palette.waiting)}>
            {`${score ?? '--'}`}
            {unit}
          </Text>
        </Text>
      ))}
    </View>
    <Words {...of} without={Number(of.type) === 2 ? '暂无评价' : undefined} onPress={onPress} />
    {!brief && <FollowUps of={of.custAppendEvaluateDtoList} />}
  </View>
);
