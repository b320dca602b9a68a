import { palette, AtomicStyles as s, Text } from '../../ComponentLibrary';

/**
 * Shown for fees that are charged after the delivery. They have no time limit, but nothing more is
 * delivered until they are paid.
 */
export const PayAtOnce = () => (
  <Text style={[s.mt(8), s.fSize(13), s.lh(20), s.color(palette.alert)]}>
    请立即完成支付，否则将不能继续使用物流配送服务
  </Text>
);
