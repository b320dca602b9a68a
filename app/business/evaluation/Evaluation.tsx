import type { ReactNode } from 'react';
import { View } from 'react-native';
import type { EvaluationRecord, FollowUp } from '../../api/records/evaluations';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { IconSvg } from '../../core/controls/IconSvg';
import { Text } from '../../core/controls/Text';
import { EvaluationMediaStrip } from './EvaluationMediaStrip';
import { attachmentsOf, masked } from './media';

const pale = [s.fSize(12), s.lh(17), s.color('#86909C')];

/** Who said it, and when. */
const Author = ({ creator, createdDateStr }: EvaluationRecord) => (
  <View style={[s.udr, s.uac]}>
    <View style={[s.w(28), s.h(28), s.radiusA(14), s.uac, s.ujc, s.bgColor('#E0F5F4')]}>
      <IconSvg type="iconmendian" width={16} height={16} newfill="#00AAA6" />
    </View>
    <Text style={[s.uf1, s.ml(8), s.fSize(13), s.color('#262626')]}>{masked(creator)}</Text>
    <Text style={pale}>{createdDateStr}</Text>
  </View>
);

interface ScoresProps {
  of: EvaluationRecord;
  /** Of the points. */
  colour?: string;
}

const Scores = ({ of, colour = '#86909C' }: ScoresProps) => {
  const scores = { 产品: of.scoreProduct, 价格: of.scorePrice, 利润: of.scoreProfit };
  return (
    <View style={[s.udr, s.mt(8), { gap: 16 }]}>
      {Object.entries(scores).map(([name, score]) => (
        <Text key={name} style={pale}>
          {name} <Text style={s.color(colour)}>{score}分</Text>
        </Text>
      ))}
    </View>
  );
};

const Words = ({ remark, remarkUrlEntity }: FollowUp) => (
  <>
    <Text style={[s.mt(8), s.fSize(14), s.lh(21), s.color(remark ? '#262626' : '#86909C')]}>
      {remark || '用户未填写文字评价'}
    </Text>
    <EvaluationMediaStrip attachments={attachmentsOf(remarkUrlEntity)} />
  </>
);

/** What the author added later. */
function FollowUps({ of = [] }: { of?: FollowUp[] }) {
  const [first] = of;
  if (!first) return null;
  return (
    <View style={[s.mt(12), s.pt(10), s.bt(1), s.bdColor('#F2F3F5')]}>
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
  of: EvaluationRecord;
  /** The colour of its points. */
  accent?: string;
  /** Leaves out what was added later. */
  brief?: boolean;
  children?: ReactNode;
}

/** One evaluation of a product, as everybody may read it. */
export const Evaluation = ({ of, accent, brief, children }: Props) => (
  <View>
    <Author {...of} />
    <Scores of={of} colour={accent} />
    <Words {...of} />
    {!brief && <FollowUps of={of.custAppendEvaluateDtoList} />}
    {children}
  </View>
);
