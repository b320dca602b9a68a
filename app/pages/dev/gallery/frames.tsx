/*
 * Shows the frames around a page's content, such as headers, titled cards, placeholders for empty
 * pages and rows of operations, with both short and overlong texts. The samples are constants and
 * there is no state; pressing an operation only shows its title in a toast.
 */
import { View } from 'react-native';
import {
  BarcodeView,
  DashSecondLine,
  EmptyData,
  NavigationHeader,
  palette,
  AtomicStyles as s,
  Text,
  Toast,
} from '../../../ComponentLibrary';
import launch from '../../../images/launch_image.png';
import { ComTitle, LoadingSpinner, OrderOperationButton } from '../../../library';
import { Section } from './Section';

/**
 * `as const` keeps the exact texts as types instead of widening them to string, so they can be
 * checked against the `type` that EmptyData accepts. The ten kinds fill five rows, as each takes
 * half the width.
 */
const kinds = [
  '暂无数据',
  '资金认领',
  '空白页订单',
  '空白页搜索',
  '无权限',
  '空购物车',
  '空白页我的评价',
  '空白页地址',
  '空白页收藏',
  '当前暂无活动',
] as const;

/**
 * The code is the position in the list, from 0 to 5, and all operations are shown. Taking the
 * first 1, the first 3 and then all 6 lets the row be compared with few and with many buttons.
 */
const operations = ['查看物流', '确认收货', '去支付', '取消订单', '申请退货', '再来一单'].map(
  (title, code) => ({ title, code, show: true }),
);
/**
 * Needs only the title, so one handler serves all three rows of buttons.
 */
const run = ({ title }: { title: string }) => Toast.info(title);

/**
 * Takes a string alone, as its content goes straight into one Text.
 */
const Row = ({ children }: { children: string }) => (
  <Text style={[s.plr(12), s.ptb(10), s.fSize(14), s.color(palette.body)]}>{children}</Text>
);

/**
 * EmptyData fills its parent here, so the Views around it set the height. One example replaces the
 * texts of a known type, and another gives a title without a type. The two dashed lines differ in
 * direction: the first is given a width, the second `isColumn` and a height.
 */
export const Frames = () => (
  <>
    <Section title="NavigationHeader: short, very long">
      <NavigationHeader value="采购订单" />
      <NavigationHeader value="双十一全国经销商线上线下融合促销活动费用核销申请单详情" />
    </Section>
    <ComTitle title="用户信息">
      <Row>张三 138 0000 0000</Row>
    </ComTitle>
    <ComTitle
      title="国家补贴以旧换新活动报名与核销信息登记"
      imgHeadSource={launch}
      colors={['#FCF0DB', '#ffffff']}
      subTitle="提交后三个工作日内审核，审核通过后可在订单中使用"
      rightCon="待审核"
      discountTypeName="满减"
    >
      <Row>¥1,234,567,890.00</Row>
    </ComTitle>
    <Section title="EmptyData">
      <View style={[s.udr, s.uWrap]}>
        {kinds.map(kind => (
          <View key={kind} style={[s.w_('50%'), s.h(190)]}>
            <EmptyData type={kind} style={[s.w100, s.h100, s.pb(0)]} />
          </View>
        ))}
      </View>
    </Section>
    <Section title="EmptyData: custom texts, unknown type">
      <View style={s.h(200)}>
        <EmptyData
          type="无权限"
          title="暂无内容哦~"
          subTitle="请联系主账号开通“经销商库存查询”权限后再试"
          style={[s.w100, s.h100, s.pb(0)]}
        />
      </View>
      <View style={s.h(60)}>
        <EmptyData title="没有找到相关门店" style={[s.w100, s.h100, s.pb(0)]} />
      </View>
    </Section>
    <Section title="OrderOperationButton: 1, 3 and 6 operations">
      <OrderOperationButton list={operations.slice(0, 1)} clickCallBack={run} />
      <OrderOperationButton list={operations.slice(0, 3)} clickCallBack={run} />
      <OrderOperationButton list={operations} clickCallBack={run} />
    </Section>
    <Section title="DashSecondLine, LoadingSpinner, BarcodeView">
      <View style={[s.udr, s.uac, { gap: 16 }]}>
        <DashSecondLine len={7} width={32} backgroundColor={palette.accent} />
        <DashSecondLine len={7} isColumn height={32} backgroundColor={palette.idle} />
        <LoadingSpinner url="/favicon.ico" width={32} height={32} />
      </View>
      <BarcodeView value="RS202405170000123456" width={1.1} fontSize={14} />
    </Section>
  </>
);
