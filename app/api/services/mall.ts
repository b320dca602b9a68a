import { operation, type Plain } from '../operations';
import type { Listing } from '../records/common';
import type {
  MallAccountStatus,
  MallWalletAmount,
  O2OArticle,
  O2OArticleCategory,
  O2OArticleItem,
  PayeeEntries,
  StatedPayee,
} from '../records/mall';

interface SentPayee extends Plain<'type isOpenAccount'> {
  invoiceInfoMap: PayeeEntries;
  cpcnInfoMap: PayeeEntries;
}

/**
 * The services of the maker's online mall, which `mall` calls. `restful` is the path of a single record, and
 * `extra` contains the parameters of a request.
 */
export const mallServices = {
  velmoraApiUser: operation('restful*'),
  velmoraApiWalletAmount: operation().gives<MallWalletAmount>(),
  velmoraApiAccountStatus: operation().gives<MallAccountStatus>(),
  velmoraApiCustomerDetail: operation('restful*').gives<StatedPayee & { message?: string }>(),
  velmoraCustomerDetailConfirm: operation()
    .takes<{ data: SentPayee }>()
    .gives<{ message?: string }>(),
  velmoraApiFindCustomerBank: operation()
    .takes<{ extra: Plain<'name* pageNo* pageSize*'> }>()
    .gives<Listing<{ name: string }>>(),

  // Notices from headquarters to the shops
  velmoraApiArticleCountUnread: operation()
    .takes<{ extra: Plain<'menuId*'> }>()
    .gives<{ data?: number }>(),
  velmoraApiArticleNoticeChildren: operation()
    .takes<{ extra: Plain<'menuId*'> }>()
    .gives<{ data?: O2OArticleCategory[] }>(),
  velmoraApiArticleNoticePaging: operation()
    .takes<{ extra: Plain<'menuId* pageNo* pageSize*'> }>()
    .gives<{ data?: O2OArticleItem[] }>(),
  velmoraApiArticle: operation('restful*').gives<O2OArticle>(),
  velmoraApiArticleRead: operation().takes<{ extra: Plain<'articleId*'> }>(),
};
