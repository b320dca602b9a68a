import type { Id } from '../../api/records/common';
import { page } from '../../core/router/registry';

/** The dealer's own shop in the maker's online mall. */
export const mallRoutes = {
  /** 选择开户行 */
  BankBranchSearch: page<import('./BankBranchSearch').Params>(() => import('./BankBranchSearch'), {
    inside: true,
  }),
  /** 云店 */
  CloudShopWebView: page(() => import('./CloudShopWebView')),
  /** 申请建店 */
  CreateStore: page<import('./CreateStore').Params>(() => import('./CreateStore'), {
    inside: true,
  }),
  /** O2O中心 */
  O2OCenter: page<{ kdvId: Id }>(() => import('./O2OCenter')),
  /** 总部通知: the categories */
  O2OCenterNotification: page(() => import('./O2OCenterNotification')),
  /** 资讯详情: one of the 总部通知 */
  O2OCenterNotificationDetails: page<{ articleId: Id }>(
    () => import('./O2OCenterNotificationDetails'),
  ),
  /** 总部通知: one category, whose name is the title */
  O2OCenterNotificationList: page<import('../../ComponentLibrary').NoticeKind>(
    () => import('./O2OCenterNotificationList'),
  ),
  /** 我的收入(O2O) */
  O2OIncome: page(() => import('./O2OIncome')),
  /** 我的入驻申请: the progress */
  OnLineDetail: page<{ id: Id }>(() => import('./OnLineDetail')),
  /** 我的入驻申请: a web page */
  OnboardingWebView: page<{ uri: string }>(() => import('./OnboardingWebView'), { inside: true }),
  /** 意向商家登记表 */
  Registered: page(() => import('./Registered')),
  /** A page of the mall's web site, with the tab "返回岚隼" at its edge */
  O2OWebview: page<{ uri: string }>(() => import('./O2OWebview'), { inside: true }),
  /** 商家入驻协议 */
  ShopAgreement: page<import('./SupplementaryInfomation').Params>(() => import('./ShopAgreement'), {
    inside: true,
  }),
  /** 店铺收款与开票信息 */
  SupplementaryInfomation: page<import('./SupplementaryInfomation').Params>(
    () => import('./SupplementaryInfomation'),
    { inside: true },
  ),
};
