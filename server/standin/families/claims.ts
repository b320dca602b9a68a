/*
 * Shows a customer the receipts of their payments and records claims on them. `answer` picks an
 * operation by the `method` of the request, runs it with `params` and wraps the result or the
 * refusal in one form. The operations work with the customer id of the account, and the list and
 * the detail page share `receiptFields`. A separate route supplies the choices for editing a
 * claim.
 */
import { type Context, type Fields, main, page, refuse } from '../kit';
import type { World } from '../world';
import { customerOf } from '../world/accounts';
import { toCents } from '../world/prices';
import {
  claimedOf,
  claimReceipt,
  offices,
  type Receipt,
  receiptOf,
  receiptStates,
  sellersOf,
  stateOf,
} from '../world/receipts';

const bank = '6222 0038 0110 2024 186';

/** The fields of a receipt in the list and on the detail page. */
function receiptFields(world: World, receipt: Receipt) {
  const { id, billno, flow, amount, at } = receipt;
  const payer = world.customers.find(customer => customer.id === receipt.customerId);
  // A receipt of 500 with 120 claimed is shown as 500.00, 120.00 and, still unclaimed, 380.00.
  const claimedAmount = claimedOf(receipt);
  return {
    id,
    billno,
    ruvi_flowstatus: flow,
    tradetime: at,
    reamount: amount.toFixed(2),
    claimedamount: claimedAmount.toFixed(2),
    unclaimamount: toCents(amount - claimedAmount).toFixed(2),
    oppbanknumber: `6217 8560 0000 ${payer?.customerCode}`,
    oppunit: payer?.customerName,
    tradedetailno: `PJ${id}`,
  };
}

/**
 * Here `claimstatus` is the state itself and `accountbank` an object, while the list sends the
 * entry from `receiptStates` and the bare account number. The two forms are not interchangeable.
 */
const detailOf = (world: World, receipt: Receipt) => ({
  ...receiptFields(world, receipt),
  claimstatus: stateOf(receipt),
  accountbank: { bankaccountnumber: bank },
  ruvi_draftbilltype: '银行承兑汇票',
  ruvi_draftbillexpiredate: receipt.at.slice(0, 10),
  ruvi_drawername: '青岛海岚电器有限公司',
  ruvi_acceptername: '青岛银行崂山支行',
  saleorg: { number: world.organisations.find(({ id }) => id === receipt.orgId)?.code },
  entryentity: receipt.claims.map(({ amount, groupId, range, office, by, at }) => ({
    e_claimtype: '0',
    e_actamt: amount.toFixed(2),
    ruvi_debeitrange: range,
    ruvi_e_product: { name: world.materialGroups.find(({ id }) => id === groupId)?.name },
    ruvi_agency: { name: offices.find(({ orgCode }) => orgCode === office)?.name },
    e_claimperson: { name: by },
    e_modifytime: at,
  })),
});

/** The operations of the receipt service, by the name in `method`. */
const operations: Record<string, (context: Context, params: Fields) => unknown> = {
  queryNoticeBills({ world, account }, params) {
    const { claimstatus, ruvi_flowstatus: flow, tradetimeS, tradetimeE } = params;
    // A criterion left empty is skipped. The times are compared as text, so both sides need the
    // same format with the year first; the two ends of the range are included.
    const receipts = world.receipts.filter(
      receipt =>
        receipt.customerId === account.customerId &&
        (!claimstatus || stateOf(receipt) === claimstatus) &&
        (!flow || receipt.flow === flow) &&
        (!tradetimeS || receipt.at >= tradetimeS) &&
        (!tradetimeE || receipt.at <= tradetimeE),
    );
    // Cuts out the requested page, while `count` below remains the number of all matching
    // receipts.
    const { list, totalPage } = page(receipts, {
      pageNo: params.pageno,
      pageSize: params.pagesize,
    });
    return {
      datas: list.map(receipt => ({
        ...receiptFields(world, receipt),
        claimstatus: receiptStates[stateOf(receipt)],
        accountbank: bank,
      })),
      pagecount: totalPage,
      count: receipts.length,
    };
  },
  getNoticeBill: ({ world, account }, { id }) =>
    detailOf(world, receiptOf(world, account.customerId, id)),
  genClaimBill({ world, account }, { header, entrys }) {
    const receipt = receiptOf(world, account.customerId, header.noticebillid);
    // The claim is recorded with the user's name. The answer is empty, so the new state has to be
    // fetched with another request.
    claimReceipt(world, receipt, entrys, account.userName);
    return {};
  },
};

/** This service reports refusals in `message`, with the code for success. */
function answer(context: Context) {
  // An unknown method is refused outside the `try`, so that refusal does not take the form below.
  const operation = operations[context.fields.method] ?? refuse('接口不存在');
  try {
    // Operations have to be synchronous: a promise that is rejected later would not reach the
    // `catch`.
    return { success: true, message: '', data: operation(context, context.fields.params) };
  } catch (refusal) {
    return { success: false, message: (refusal as Error).message };
  }
}

export const claimFamily = main({
  'POST /finance/commonApi.nd': answer,
  'GET /finance/financeEditAndDetail.nd': ({ world, account, fields }) => {
    const receipt = receiptOf(world, account.customerId, fields.id);
    // Limits the choice to the product groups of the receipt's own organisation.
    const groups = world.materialGroups.filter(({ orgId }) => orgId === receipt.orgId);
    // Each field is JSON text inside the answer, so the receiver has to parse it separately.
    return {
      orgData: JSON.stringify(offices),
      baseData: JSON.stringify([
        { code: 'N', name: '正常机' },
        { code: 'Y', name: '样机' },
      ]),
      maktlData: JSON.stringify(
        groups.map(({ code: matklCode, name: matklName }) => ({ matklCode, matklName })),
      ),
      translateData: JSON.stringify({ orgCode: fields.orgCode }),
      financeData: JSON.stringify({
        data: { bizdate: receipt.at, oppunit: customerOf(world, account).customerName },
      }),
    };
  },
  'POST /finance/getSellerInfo.nd': ({ fields }) =>
    Response.json(sellersOf(fields.orgCode, fields.matklCode)),
});
