/*
 * Puts the controls that explain or fill in an order on one sheet, followed by some menus. Most
 * controls stand alone; only the rules dialog and the address recognition pass something back into
 * the state here. The delivery date appears twice, once with a default two days after the render
 * and once without any.
 */
import dayjs from 'dayjs';
import { useState } from 'react';
import { View } from 'react-native';
import {
  Button,
  Delivery,
  ExpectedDeliveryDate,
  FlowMessage,
  Hint,
  RecognitionAddress,
  type RecognizedAddress,
  AtomicStyles as s,
  Text,
  TitleMessage,
} from '../../../ComponentLibrary';
import { ActivitReg, BusinessAnalysis, NavigatReg } from '../../../library';
import { Section } from './Section';

/** Explanations and fields of orders, and menus that no page uses yet. */
export function Orders() {
  // The dialog does not close by itself: the button raises this flag and the dialog's callback has
  // to lower it.
  const [showsRules, setShowsRules] = useState(false);
  // Undefined until an address is recognized, so nothing is printed before that. The result is
  // then shown as JSON, which makes each field it filled visible.
  const [address, setAddress] = useState<RecognizedAddress>();
  return (
    <>
      <Section title="期望送货日期">
        <ExpectedDeliveryDate defaultDate={dayjs().add(2, 'day').format('YYYY-MM-DD')} />
        <ExpectedDeliveryDate />
      </Section>
      <Section title="说明">
        <View style={[s.udr, s.uac, { gap: 24 }]}>
          <Hint />
          <TitleMessage title="说明" message="这是一段说明文字" />
          <Delivery />
          <Delivery isGongcheng={1} isGongchengFenXiao={1} />
          <Button onPress={() => setShowsRules(true)}>
            <Text>发运规则</Text>
          </Button>
        </View>
        <FlowMessage
          visible={showsRules}
          orgName="澜岳冰箱销售公司"
          callBack={() => setShowsRules(false)}
        />
      </Section>
      <Section title="智能地址识别">
        <RecognitionAddress callBack={setAddress} />
        {address && <Text>{JSON.stringify(address)}</Text>}
      </Section>
      <Section title="专区">
        <NavigatReg />
      </Section>
      <ActivitReg />
      <BusinessAnalysis />
    </>
  );
}
