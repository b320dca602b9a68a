import { palette, AtomicStyles as s, Text } from '../../ComponentLibrary';

/** What is charged after the delivery has no time limit, but nothing more is delivered until it is paid. */
export const PayAtOnce = () => (
  <Text style={[s.mt(8), s.fSize(13), s.lh(20), s.color(palette.alert)]}>
    请立即完成支付，否则将不能继续使用物流配送服务
  </Text>
);
