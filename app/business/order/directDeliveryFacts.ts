import type { Fact } from '../../components/screen/Facts';
import { money } from '../../components/screen/figures';
import { NavigationService } from '../../core/NavigationService';
import type { DirectDelivery } from './directDelivery';

/** The end user and the sales that a direct delivery belongs to. */
export const endUserFacts = ({ userId = '', sales }: DirectDelivery): Fact[] => [
  [
    '终端用户',
    '查看用户',
    { when: userId, open: () => NavigationService.navigate('UserDetail', { id: userId }) },
  ],
  ...sales.map(
    ({ id, documentNum }): Fact => [
      '销售订单',
      documentNum,
      { open: () => NavigationService.navigate('RetailOrderDetails', { id }) },
    ],
  ),
];

/** The same, preceded by the delivery fee. */
export const directDeliveryFacts = (direct: DirectDelivery): Fact[] => [
  [
    '服务费合计',
    typeof direct.total === 'number' ? `￥${money(direct.total)}` : direct.total,
    { when: direct.total !== undefined },
  ],
  ...endUserFacts(direct),
];
