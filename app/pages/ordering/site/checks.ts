import {
  incompleteAddress,
  lacksChoice,
  lacksContact,
  lacksMethod,
  lacksPhone,
  lacksStreet,
  lacksTown,
  methodRefused,
  toUser,
  when,
} from '../../../business/order/checks';
import { lacksRemark } from '../../../business/order/makerChecks';
import { wantedLines } from '../../../business/order/order';
import type { Check } from '../../../ComponentLibrary';
import type { SiteOrder } from './order';

/** Returns a message about ordered products that can't be ordered. */
function unavailableLines({ lines }: SiteOrder) {
  const messages = wantedLines(lines)
    .filter(({ agreed }) => agreed.errorMessage)
    .map(({ agreed }) => `${agreed.baseProductInfo.zzprdmodel ?? ''}${agreed.errorMessage}`);
  return messages.length > 0 && `商品 ${messages.join('、')} ，请联系分公司维护采购范围后重试！`;
}

export const siteChecks: Check<SiteOrder>[] = [
  ...when(
    ({ needsRemark }: SiteOrder) => needsRemark === false,
    lacksChoice('billTo', '请选择开票户头'),
  ),
  lacksChoice('address', '请选择收货地址'),
  [unavailableLines, ''],
  lacksContact,
  lacksPhone,
  [({ endDate }) => !endDate, '请选择截止日期'],
  ...when(
    toUser,
    lacksTown,
    lacksStreet,
    lacksChoice('store', '销量所属门店必填，若无门店，请联系中心创建门店。'),
  ),
  lacksRemark,
  [({ lines }) => !wantedLines(lines).length, '选购的商品数量不能为0'],
  [({ needsRemark, invoice }) => needsRemark && !invoice.invoiceTitle, '请填写开票信息'],
  lacksMethod,
  methodRefused,
  incompleteAddress,
];
