import { bare, main, mall, mallSite, page, refuse } from '../kit';
import { picture, svg, text } from '../picture';
import { webPage } from '../webPage';
import type { World } from '../world';
import {
  articleKinds,
  enterMall,
  type MallShop,
  savePayee,
  settlementOf,
  shopOfSession,
  shopsOf,
  walletOf,
} from '../world/mall';
import { banks } from './places';
import { sendSms, useSmsCode } from './signIn';

/** The phone number of a dealer's main account, to which its shops are bound. */
const bossPhone = (world: World, customerId: number) =>
  world.accounts.find(account => account.customerId === customerId && account.type === 'main')
    ?.mobile ?? '13800000099';

const fen = (yuan: number) => Math.round(yuan * 100);

/** The actions on the mall's pages, and the message that each page shows afterwards. */
const pageActions: Record<
  string,
  [button: string, message: string, act: (shop: MallShop, usable: number) => void]
> = {
  AuthPasswordInit: [
    '设置支付密码',
    '支付密码已设置',
    shop => Object.assign(shop, { payPassword: true }),
  ],
  BankCardList: ['绑定银行卡', '银行卡已绑定', shop => Object.assign(shop, { card: true })],
  WalletWithdrawal: [
    '全部提现',
    '提现申请已提交',
    (shop, usable) => Object.assign(shop, { withdrawn: shop.withdrawn + usable }),
  ],
};

/** The online mall. It identifies dealers by their customer id, and needs no session here. */
const site = mallSite({
  'POST /api/velmora/qvz/o2o/center/queryCustShopAccountList': ({ world, fields }) =>
    shopsOf(world, fields.kdvCustomerId).map(({ shop, store }) => ({
      id: store.id,
      kdvId: store.kdvCode,
      kdvCustomerId: store.customerId,
      kdvCode: store.kdvCode,
      name: store.name,
      username: bossPhone(world, store.customerId),
      outerId: `VL${store.id}`,
      updatedAt: shop.lastLogin ?? '2024-11-20T08:30:00',
      lastLogin: shop.lastLogin ? '1' : '0',
      isOpenAccountSuccess: shop.state === 'open' ? '1' : '0',
      auditStatus: shop.state === 'reviewed' ? '1' : '0',
      extra: {
        loggedInAccounts: JSON.stringify(shop.entered.map(logged => ({ logged }))),
      },
    })),
  'GET /api/velmora/user/login/v3': ({ world, fields, headers }) => {
    const store = enterMall(world, fields, headers.get('msid') ?? '');
    if (!store) return bare({ message: '该门店未开通商城账号' });
    return bare({ id: 88000 + store.id, extra: { accessToken: `mall-${store.id}` } });
  },
  'GET /api/velmora/recycling': ({ world, fields }) => {
    const store = world.stores.find(({ kdvCode }) => kdvCode === fields.kdvCode);
    const shop = world.mall.shops.find(({ storeId }) => storeId === store?.id);
    return { code: 0, data: { recyclingType: shop?.recyclingType } };
  },
  'POST /api/velmora/recycling': ({ world, fields }) => {
    const store = world.stores.find(({ kdvCode }) => kdvCode === fields.kdvCode);
    const shop = world.mall.shops.find(({ storeId }) => storeId === store?.id);
    if (!shop) return refuse('门店不存在');
    shop.recyclingType = `${fields.recyclingType}`;
    return { code: 0 };
  },
  'GET /api/velmora/o2o/customer/detail/taxTypes': () =>
    bare(
      ['一般纳税人', '小规模纳税人', '个体工商户'].map((name, index) => ({ id: index + 1, name })),
    ),
  'GET /picture.svg': () => picture(svg(320, 120, '#e0f5f4', text('澜岳商城', 28, '#00aaa6'))),
  // Each page shows the shop of its session.
  'GET /{page}': ({ world, fields }) => {
    const { shop, store } = shopOfSession(world, fields.msid);
    const name = `${fields.page}`.replace(/^New|New$/g, '');
    const { usable } = walletOf(world, { shop, store });
    const [button, message, act] = pageActions[name] ?? [];
    const shownMessage = fields.done ? message : '';
    if (fields.done) act?.(shop, usable);
    const form =
      button && !shownMessage
        ? `<form><input type="hidden" name="msid" value="${fields.msid}"><button name="done" value="1" style="font:inherit;padding:8px 20px">${button}</button></form>`
        : '';
    return webPage('澜岳商城', `<h3>${store.name}</h3><p>${shownMessage || name}</p>${form}`);
  },
});

export const mallSiteFamily = [
  ...site,
  ...mall({
    velmoraApiUser: ({ world, fields }) => ({ name: shopOfSession(world, fields.msid).store.name }),
    velmoraApiWalletAmount: ({ world, fields }) => {
      const { usable, unsettled, all } = walletOf(world, shopOfSession(world, fields.msid));
      return {
        usableAmount: fen(usable),
        unsettledAmount: fen(unsettled),
        allUnsettledAmount: fen(all),
      };
    },
    velmoraApiAccountStatus: ({ world, fields }) => {
      const { shop } = shopOfSession(world, fields.msid);
      return {
        isOpenAccountSuccess: shop.state === 'open',
        bankStatus: shop.card,
        payStatus: shop.payPassword ? 1 : 0,
        businessType: '1',
      };
    },
    velmoraApiCustomerDetail: ({ world, fields }) => {
      const { shop, store } = shopOfSession(world, fields.msid);
      if (fields.restful !== `/${store.id}`) refuse('店铺不存在');
      const { invoiceInfoMap = null, cpcnInfoMap = null } = shop.payee?.form ?? {};
      return bare({
        invoiceInfoMap,
        cpcnInfoMap,
        companyAttestMap: invoiceInfoMap,
        type: 1,
        status: shop.state === 'new' ? 2 : 1,
        cpcnStatus: null,
        rejectReason: null,
      });
    },
    velmoraCustomerDetailConfirm: ({ world, fields: { msid, data } }) => {
      const { accountHolder, fullName } = data.invoiceInfoMap;
      if (![fullName, data.cpcnInfoMap.legalPersonName].includes(accountHolder))
        refuse('账号持有人应为公司或法人');
      savePayee(world, msid, data);
      return {};
    },
    velmoraApiFindCustomerBank: ({ fields: { extra } }) => {
      const matchingBanks = banks.filter(({ name }) => name.includes(extra.name));
      const { list, totalRows } = page(matchingBanks, extra);
      return bare({ data: list, total: totalRows });
    },
    velmoraApiArticleCountUnread: ({ world, fields }) => {
      const { store } = shopOfSession(world, fields.msid);
      return {
        data: world.mall.articles.filter(({ readBy }) => !readBy.includes(store.id)).length,
      };
    },
    velmoraApiArticleNoticeChildren: ({ world, fields }) => {
      const { store } = shopOfSession(world, fields.msid);
      return {
        data: articleKinds.map(kind => {
          const articles = world.mall.articles.filter(({ menuId }) => menuId === kind.id);
          const unread = articles.filter(({ readBy }) => !readBy.includes(store.id));
          const [newest] = articles;
          return {
            ...kind,
            level: 2,
            noRead: unread.length,
            updatedAt: newest?.updatedAt,
            content: newest?.name,
          };
        }),
      };
    },
    velmoraApiArticleNoticePaging: ({ world, fields }) => {
      const { store } = shopOfSession(world, fields.msid);
      const { menuId, pageNo, pageSize } = fields.extra;
      const articles = world.mall.articles.filter(article => `${article.menuId}` === `${menuId}`);
      return {
        data: articles
          .slice((pageNo - 1) * pageSize, pageNo * pageSize)
          .map(({ content, readBy, ...article }) => ({
            ...article,
            status: readBy.includes(store.id) ? '1' : '0',
          })),
        total: Math.ceil(articles.length / pageSize),
      };
    },
    velmoraApiArticleRead: ({ world, fields }) => {
      const { store } = shopOfSession(world, fields.msid);
      const article = world.mall.articles.find(({ id }) => `${id}` === `${fields.extra.articleId}`);
      if (!article) return refuse('通知不存在');
      if (!article.readBy.includes(store.id)) article.readBy.push(store.id);
      return '';
    },
    velmoraApiArticle: ({ world, fields }) => {
      const articleId = `${fields.restful}`.split('/')[1];
      const article = world.mall.articles.find(({ id }) => `${id}` === articleId);
      if (!article) return refuse('通知不存在');
      const { menuId, readBy, ...rest } = article;
      const kind = articleKinds.find(({ id }) => id === menuId);
      return { ...rest, velmoraMenu: { name: kind?.name }, readTime: 1200 + readBy.length };
    },
  }),
  ...main({
    'GET /o2o/shopList.nd': ({ world, account }) => ({
      list: shopsOf(world, account.customerId).map(({ store: { id, name, kdvCode } }) => ({
        id,
        name,
        kdvCode,
      })),
    }),
    'GET /o2o/settleStatistic.nd': ({ world, account, fields }) => {
      const stores = shopsOf(world, account.customerId).map(({ store }) => store);
      const chosenStores = stores.filter(
        ({ kdvCode }) => !fields.shopKdvCode || kdvCode === fields.shopKdvCode,
      );
      return { data: settlementOf(world, chosenStores) };
    },
    'POST /shopPermission/sendCaptcha.nd': ({ world, fields }) => {
      sendSms(world, fields.mobilePhoneNumber, fields.mobilePhoneNumber, 'mall');
      return {};
    },
    'GET /shopPermission/judgeCaptcha.nd': ({ world, fields }) =>
      useSmsCode(world, fields.mobilePhoneNumber, 'mall', fields.captcha)
        ? { data: 1 }
        : refuse('验证码错误'),
  }),
];
