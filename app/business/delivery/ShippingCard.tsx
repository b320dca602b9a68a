import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import type { Advice } from '../../api/records/shipping';
import { Actions } from '../../components/screen/Actions';
import { Card } from '../../components/screen/Card';
import { Code } from '../../components/screen/Code';
import { Facts } from '../../components/screen/Facts';
import { Fold } from '../../components/screen/Fold';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Text } from '../../core/controls/Text';
import { palette } from '../../core/palette';
import type { Shipping } from './shipping';

function AdviceFacts({ appraiseType, tagNames, createdDateStr, remark }: Advice) {
  const kind = `${appraiseType}` === '1' ? '咨询' : '投诉';
  return (
    <Facts
      rows={[
        [`${kind}内容：`, tagNames],
        [`${kind}时间：`, createdDateStr],
        ['留言：', remark, { when: remark }],
      ]}
    />
  );
}

/** The order that is shipped. Details and inquiries can be unfolded. */
export function ShippingCard({ shipping }: { shipping: Shipping }) {
  const [open, setOpen] = useState(false);
  const { kind, code, status = '', notes, rows = [], advice, actions = [] } = shipping;
  return (
    <Card
      title={kind}
      right={`${status}(已生成${notes.length}个发货单)`}
      // On a low phone, the open card would reach below the drawer.
      style={{ flexShrink: 1 }}
    >
      <Code>{code}</Code>
      {open && (
        <ScrollView nestedScrollEnabled style={s.maxh(400)}>
          <Facts rows={rows} />
          {advice?.length ? (
            <>
              <Text style={[s.mt(8), s.fSize(15), s.fWeight('600'), s.color(palette.ink)]}>
                咨询
              </Text>
              {advice.map((entry, index) => (
                <AdviceFacts key={index} {...entry} />
              ))}
            </>
          ) : (
            <Text style={[s.ptb(12), s.utxc, s.color('#AAA')]}>暂无咨询投诉记录</Text>
          )}
        </ScrollView>
      )}
      <View style={[s.udr, s.uac, s.ujb]}>
        {advice && <Fold open={open} onPress={() => setOpen(!open)} />}
        <Actions of={actions} row={shipping} />
      </View>
    </Card>
  );
}
