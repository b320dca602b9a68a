/*
 * Draws one evaluation from top to bottom: author, scores, remark with its media, follow-ups. The
 * record's type selects both the scores and the text shown for a missing remark. The first remark
 * and the follow-ups go through the same component, since both carry a text and media in the same
 * fields.
 */
import { View } from 'react-native';
import type { EvaluationRecord, FollowUp } from '../../../api/records/evaluations';
import { Button, IconSvg, palette, AtomicStyles as s, Text } from '../../../ComponentLibrary';
import { EvaluationMediaStrip } from './EvaluationMediaStrip';
import { attachmentsOf, maskedName } from './media';

const mutedText = [s.fSize(12), s.lh(17), s.color(palette.muted)];

/**
 * The name is masked before it is drawn; a missing one appears as a lone asterisk.
 */
const Author = ({ creator, createdDateStr }: Partial<EvaluationRecord>) => (
  <View style={[s.udr, s.uac, s.mb(8)]}>
    <View style={[s.w(28), s.h(28), s.radiusA(14), s.uac, s.ujc, s.bgColor('#E0F5F4')]}>
      <IconSvg type="iconmendian" width={16} height={16} newfill={palette.accent} />
    </View>
    <Text style={[s.uf1, s.ml(8), s.fSize(13), s.color(palette.ink)]}>{maskedName(creator)}</Text>
    <Text style={mutedText}>{createdDateStr}</Text>
  </View>
);

/** The scores with their units. Type 2 is a delivery, which is rated in stars. */
const scoresOf = (
  evaluation: Partial<EvaluationRecord>,
): [name: string, score: unknown, unit: string][] =>
  Number(evaluation.type) === 2
    ? [
        ['物流配送', evaluation.scoreDelivery, '星'],
        ['商品包装', evaluation.scorePackaging, '星'],
        ['服务态度', evaluation.scoreService, '星'],
      ]
    : [
        ['产品', evaluation.scoreProduct, '分'],
        ['价格', evaluation.scorePrice, '分'],
        ['利润', evaluation.scoreProfit, '分'],
      ];

interface RemarkProps extends FollowUp {
  /** Shown if there is no text. */
  placeholder?: string;
  /**
   * Without it the text is plain and not a button.
   */
  onPress?: () => unknown;
}

/**
 * The default also applies when the placeholder is passed as undefined, which is how a product's
 * evaluation gets it, while a delivery passes its own.
 */
function Remark({
  remark,
  remarkUrlEntity,
  placeholder = '用户未填写文字评价',
  onPress,
}: RemarkProps) {
  // An empty remark counts as missing, and the muted colour sets the placeholder apart from a real
  // text.
  const text = (
    <Text style={[s.fSize(14), s.lh(21), s.color(remark ? palette.ink : palette.muted)]}>
      {remark || placeholder}
    </Text>
  );
  // Only the text is wrapped in the button. The media stay outside, because thumbnails and videos
  // react to taps of their own.
  return (
    <View style={s.mt(8)}>
      {onPress ? <Button onPress={onPress}>{text}</Button> : text}
      <EvaluationMediaStrip attachments={attachmentsOf(remarkUrlEntity)} />
    </View>
  );
}

/**
 * The heading appears once, with the date of the first follow-up; the remarks below it carry no
 * dates.
 */
function FollowUps({ of: followUps = [] }: { of?: FollowUp[] }) {
  const [first] = followUps;
  // Leaves out the heading and its border too if there are no follow-ups.
  if (!first) return null;
  return (
    <View style={[s.mt(12), s.pt(10), s.bt(1), s.bdColor(palette.chip)]}>
      <View style={[s.udr, s.ujb]}>
        <Text style={[s.fSize(13), s.color('#FF6010')]}>用户追评</Text>
        <Text style={mutedText}>{first.createdDateStr}</Text>
      </View>
      {followUps.map((followUp, index) => (
        <Remark key={index} {...followUp} />
      ))}
    </View>
  );
}

/**
 * The record may be partial: a score that is null or undefined is drawn as "--", while 0 is a real
 * score and is drawn as 0.
 */
interface Props {
  of: Partial<EvaluationRecord>;
  /** Leaves out the follow-ups. */
  brief?: boolean;
  /** Leaves out the author. */
  unsigned?: boolean;
  /** Called when the text is tapped. */
  onPress?: () => unknown;
}

/** A dealer's evaluation of a product or a delivery. */
export const Evaluation = ({ of: evaluation, brief, unsigned, onPress }: Props) => (
  <View>
    {!unsigned && <Author {...evaluation} />}
    <View style={[s.udr, s.uWrap, { columnGap: 16 }]}>
      {scoresOf(evaluation).map(([name, score, unit]) => (
        <Text key={name} style={mutedText}>
          {name}{' '}
          <Text style={s.color(palette.waiting)}>
            {`${score ?? '--'}`}
            {unit}
          </Text>
        </Text>
      ))}
    </View>
    <Remark
      {...evaluation}
      placeholder={Number(evaluation.type) === 2 ? '暂无评价' : undefined}
      onPress={onPress}
    />
    {!brief && <FollowUps of={evaluation.custAppendEvaluateDtoList} />}
  </View>
);
