import type { Fact } from '../../components/screen/Facts';
import { money } from '../../components/screen/figures';
import { NavigationService } from '../../core/NavigationService';
import type { DirectDelivery } from './direct';

/** Whom its delivery to an end user's door serves. */
export const endUser = ({ userId = '', sales }: DirectDelivery): Fact[] => [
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

/** The same, and what it costs. */
export const servedFacts = (direct: DirectDelivery): Fact[] => [
  [
    '服务费合计',
    typeof direct.total === 'number' ? `￥${money(direct.total)}` : direct.total,
    { when: direct.total !== undefined },
  ],
  ...endUser(direct),
];
