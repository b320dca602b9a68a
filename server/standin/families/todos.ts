import { type Context, main, mainOpen, refuse } from '../kit';
import { webPage } from '../webPage';
import { makerOrder } from '../world/purchases';
import {
  constructionOf,
  consultationOf,
  decideCancellation,
  decideWeek,
  submitReceipts,
  todoOf,
} from '../world/todos';

const siteOf = ({ world }: Context, id: unknown) =>
  constructionOf(world, id) ?? refuse('专卖店不存在');

/** Actions for to-dos that belong to no other family. */
export const todoFamily = [
  ...main({
    'GET /task/link.nd': ({ world, account, fields, origin }) => {
      const { id } = todoOf(world, account, fields.id);
      return {
        url: `${origin}/kdvapi/contract/${id}${fields.type === 'docView' ? '?view=1' : ''}`,
      };
    },
    'POST /account/cancelAccount.nd': ({ world, account, fields }) => {
      const { sourceId } = todoOf(world, account, fields.taskId);
      decideCancellation(world, sourceId, fields.type === 'agree');
    },

    'GET /order/getSalesOrderConsult.htm': ({ world, account, fields }) => {
      const { consultation, order } = consultationOf(world, account, fields.id);
      const { items, ...head } = makerOrder(world, order);
      const agreeStatus = consultation.agreed ? '已同意' : '不同意';
      return {
        orderHeader: {
          ...head,
          consultTypeCode: 'advance',
          consultType: '提前到货',
          weekAdvanceName: consultation.weekName,
          weekName: 'N+3',
          agreeStatus: consultation.agreed === undefined ? '待处理' : agreeStatus,
          payStatus: '已支付',
          orderType: head.orderTypeName,
          orderSource: '前台下单',
          deliveryType: head.transName,
          orderAddress: order.address,
          isRebate: '否',
          expireDate: '',
          orderAmt: order.total,
        },
        orderLines: items.map(item => ({
          ...item,
          makeUpType: '不补差',
          priceGroupName: '常规价',
        })),
      };
    },
    'POST /order/updateConsultLog.nd': ({ world, account, fields }) => {
      const { consultation } = consultationOf(world, account, fields.id);
      decideWeek(world, consultation, fields.status === 'agree');
      return { status: '200' };
    },

    'POST /custShop/specialShopTransactions.nd': ({ world, fields }) => {
      const site = world.constructions.find(
        ({ storeCode }) => storeCode === fields.specialShopCode,
      );
      return { data: { isExist: !!site?.paid } };
    },
    'POST /custShop/payInfo.nd': context => {
      const { id, paid } = siteOf(context, context.fields.transactionId);
      if (paid)
        refuse('', 1, {
          data: { errCode: 'TARGET_HAS_PAID', errMsg: '该押金已支付，请勿重复支付' },
        });
      return { data: { qrCodeUrl: `${context.origin}/kdvapi/cashier/deposit/${id}` } };
    },
    'POST /custShop/saveSpecialShopFiles.nd': context => {
      const { specialShopCheckId, specialFirstAttachs, specialDepositAttachs } = context.fields;
      submitReceipts(
        context.world,
        siteOf(context, specialShopCheckId),
        specialFirstAttachs,
        specialDepositAttachs,
      );
      return { code: 1, message: '提交成功' };
    },
  }),
  ...mainOpen({
    'GET /contract/{id}': ({ world, fields }) => {
      const contract = world.messages.todos.find(({ id }) => `${id}` === `${fields.id}`);
      if (!contract) return refuse('合同不存在');
      if (fields.sign) contract.done = true;
      const isSigned = contract.done || fields.view;
      return webPage(
        '合同签署',
        `<h2>${contract.title}</h2>${isSigned ? '<p>合同已签署</p>' : '<a href="?sign=1">确认签署</a>'}`,
      );
    },
    'GET /cashier/deposit/{id}': ({ world, fields }) => {
      const site = constructionOf(world, fields.id) ?? refuse('专卖店不存在');
      if (fields.pay) site.paid = true;
      return webPage(
        '押金支付',
        site.paid
          ? '<h2>支付成功</h2><p>请返回应用查看结果。</p>'
          : `<h2>￥${site.deposit.toFixed(2)}</h2><a href="?pay=1">确认支付</a>`,
      );
    },
  }),
];
