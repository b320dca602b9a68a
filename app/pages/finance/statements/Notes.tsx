import { Card, palette, AtomicStyles as s, Text } from '../../../ComponentLibrary';

const common = [
  '3.若双方期末余额不一致，存在未达项，后期需要凭澜岳方确认的见证性资料原件进行解决。',
  '4.下次双方对账自本次对账截止日期开始。',
  '5.所有已确认或驳回的申诉，若从反馈日期算起，5天内不关闭，或重新追加申诉，则系统将自动关闭该申诉。',
];

const notes = {
  signing: [
    '1.未达项账包括但不限于：a.澜岳方发出货物未发出发票，贵方未接受货物或发票。b.贵方收到发票，但未记账 c.贵方已退回货物，办理退税证明或倒开发票，而澜岳方未收到货物或未冲账。d.对贵方奖励或促销支持等，贵方未记账或我方未记账等情况。',
    '2.该对账单对期末余额进行确认。',
    ...common,
  ],
  check: [
    '1.未达账项包括但不限于：a 客户方已发生，而澜岳方尚未确认的政策；b. 双方确认的政策，澜岳方已兑现，而客户方尚未收到或未入账； c. 客户方办理政策折让证明，而澜岳方未收到或未入账；d. 对客户奖励或促销支持等，客户未入账或澜岳方未入账情况。',
    '2.此对账单是对期末余额进行确认。',
    ...common,
  ],
};

/** The small print of a statement. */
export const Notes = ({ of }: { of: keyof typeof notes }) => (
  <Card title="注：">
    {notes[of].map(note => (
      <Text key={note} style={[s.mt(4), s.fSize(12), s.lh(19), s.color(palette.muted)]}>
        {note}
      </Text>
    ))}
  </Card>
);
