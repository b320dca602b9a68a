import { View } from 'react-native';
import type { ServiceOrder } from '../../../api/records/service';
import {
  Button,
  Card,
  type Fact,
  Facts,
  followMessage,
  IconSvg,
  joined,
  palette,
  repairDraft,
  Surface,
  AtomicStyles as s,
  Tag,
  Text,
} from '../../../ComponentLibrary';
import { isSameKey, maskedPhone } from '../../../core/CommonUtils';
import { dialler } from '../../../platform/dialler';

const draft = '5';
const waitingLook = ['待派单', '#FF7474'] as const;
const states: Record<string, readonly [name: string, colour: string]> = {
  2: ['已派单', '#FF9F59'],
  3: ['已取消', '#9BB1D2'],
  4: ['已结单', '#18D1BC'],
  [draft]: ['草稿', '#FF9F59'],
};

const callableFact = (label: string, name: string, phone = ''): Fact => [
  label,
  joined(' ', name, phone),
  { when: name, open: phone ? () => dialler.call(phone) : undefined },
];

const textWithTag = (text: string, tag?: string, colour?: string) => (
  <View style={[s.udr, s.uac, { gap: 6 }]}>
    <Text
      numberOfLines={1}
      style={[{ flexShrink: 1 }, s.fSize(13), s.lh(18), s.color(palette.ink)]}
    >
      {text}
    </Text>
    <Tag text={tag} colour={colour} />
  </View>
);

const factsOf = (order: ServiceOrder, isInstallation: boolean): Fact[] => [
  [isInstallation ? '报装产品：' : '报修产品：', textWithTag(order.showProduct, order.brandName)],
  ['服务时间：', order.reportDateStr],
  order.projectCode
    ? ['工程编码：', textWithTag(order.projectCode, '工程报装', '#3A8EE6')]
    : ['所属门店：', order.shopName],
  callableFact('服务商：', order.serviceName || '待派', order.servicePhone),
  callableFact('工程师：', order.engineerFirst ?? '', order.engineerTel),
];

interface Props {
  order: ServiceOrder;
  isInstallation: boolean;
}

/** Card of an installation or repair request. Pressing a draft opens its form. */
export function WorkOrderCard({ order, isInstallation }: Props) {
  const { id, userName, userPhone, userAddress, reportCode, reportStatus } = order;
  const [name, colour] = states[reportStatus] ?? waitingLook;
  const open = () => followMessage(() => repairDraft(id));
  const [Container, Body] = isSameKey(reportStatus, draft) ? [Surface, Button] : [View, View];
  const smallText = [s.mt(4), s.fSize(13), s.lh(18), s.color(palette.muted)];
  return (
    <Container onPress={open}>
      <Card>
        <View style={[s.udr, s.uac, { gap: 8 }]}>
          <Text
            numberOfLines={1}
            style={[{ flexShrink: 1 }, s.fSize(15), s.fWeight('600'), s.color(palette.ink)]}
          >
            {userName}
          </Text>
          <Text style={[s.fSize(14), s.color(palette.body)]}>
            {/^\d{11}$/.test(userPhone) ? maskedPhone(userPhone) : userPhone}
          </Text>
          <Button
            accessibilityLabel={`拨打${userName ?? ''}的电话`}
            onPress={() => dialler.call(userPhone)}
            style={[s.w(40), s.h(40), s.mtb(-10), s.uac, s.ujc]}
          >
            <IconSvg
              type="iconmendianliebiao_dianhua"
              width={18}
              height={18}
              newfill={palette.accent}
            />
          </Button>
          <View style={{ marginLeft: 'auto' }}>
            <Tag filled text={name} colour={colour} />
          </View>
        </View>
        <Body onPress={open}>
          {!!userAddress && <Text style={smallText}>{userAddress}</Text>}
          <Text style={smallText}>
            {reportCode ? `服务工单号 ${reportCode}` : '工单正在生成，请耐心等待...'}
          </Text>
          <View
            style={[s.mt(8), s.plr(10), s.pt(4), s.pb(8), s.radiusA(8), s.bgColor(palette.panel)]}
          >
            <Facts small rows={factsOf(order, isInstallation)} />
          </View>
        </Body>
      </Card>
    </Container>
  );
}
