import { stamp } from '../dates';
import { type Ask, dms, type Fields, main, mainOpen, refuse, terminal } from '../kit';
import type { World } from '../world';
import { remember } from '../world';
import { confirmNote, deliveryNotes } from '../world/deliveryNotes';
import { cancel } from '../world/placing';

declare module '../world' {
  interface World {
    /** What was said of deliveries: 1 questions, 2 complaints, 3 how they were. */
    advice: (Fields & { orderCode: string; appraiseType: number })[];
  }
}
remember('advice', () => []);

const purchases = ({ world, account }: Ask) =>
  world.orders.filter(({ customerId, sellerId }) => customerId === account.customerId && !sellerId);

/** The order and the delivery note that a number belongs to. */
function noteOf(ask: Ask, fits: (note: ReturnType<typeof deliveryNotes>[number]) => boolean) {
  for (const order of purchases(ask)) {
    const note = deliveryNotes(ask.world, order).find(fits);
    if (note) return { order, note };
  }
  return refuse('发货单不存在');
}

function callOff(ask: Ask) {
  const { order, note } = noteOf(
    ask,
    ({ sapOrderCode }) => sapOrderCode === `${ask.fields.sapOrderCode}`,
  );
  const left = note.lines.map(line => [line.id, line.quantity - line.cancelled] as const);
  cancel(ask.world, order, new Map(left));
  return { msg: '取消申请已提交' };
}

const tags: Record<number, string[]> = {
  1: ['发货时间', '配送路线', '到货数量', '费用'],
  2: ['送货延迟', '服务态度', '商品破损', '错发漏发'],
  3: ['送货准时', '包装完好', '师傅热情', '沟通及时', '送货延迟', '包装破损'],
};

/** The logistics' page: the way from the maker to the dealer, and the lorry on it. */
const routePage = `<!doctype html><html lang="zh-CN"><meta charset="utf-8">
<meta name="viewport" content="width=device-width,initial-scale=1">
<style>body{margin:0;background:#E8F1EE;font:12px system-ui,sans-serif;color:#4E5969}svg{display:block;width:100%}</style>
<svg viewBox="0 0 375 400" preserveAspectRatio="xMidYMid slice"><g stroke="#fff" stroke-width="10" fill="none"><path d="M-10 90 190 60 400 130M60-10 110 420M300-10 250 420M-10 300 400 250"/></g>
<path d="M70 320C120 220 220 240 240 150S300 80 310 60" fill="none" stroke="#00AAA6" stroke-width="5" stroke-dasharray="1 9" stroke-linecap="round"/>
<circle cx="70" cy="320" r="7" fill="#86909C"/><circle cx="310" cy="60" r="7" fill="#F53F3F"/><circle cx="236" cy="170" r="13" fill="#00AAA6"/>
<text x="84" y="336">中心仓</text><text x="262" y="44">收货地址</text><text x="236" y="174" text-anchor="middle" fill="#fff">车</text></svg>
<script>
  const asked = new URLSearchParams(location.hash.split('?')[1]);
  const show = height => document.querySelector('svg').style.height = (Number(height) + 54) + 'px';
  show(asked.get('defaultHeight'));
  addEventListener('message', ({ data }) => show(data));
</script></html>`;

export const shippingFamily = [
  ...main({
    'POST /order/confirmReceipt.nd': ask => {
      const { order, note } = noteOf(ask, ({ id }) => `${id}` === `${ask.fields.sapId}`);
      confirmNote(ask.world, order, note.id);
    },
    'POST /order/cancelSapOrderFlowStart.nd': callOff,
    'GET /wuliu/sign.nd': ({ fields }) => `${fields.systemSource}-${fields.content}`,
    'POST /orderAppraise/queryAppraise.nd': ({ world, fields }) => {
      const said = world.advice.filter(({ orderCode }) => orderCode === fields.orderCode);
      return {
        type1: said.filter(({ appraiseType }) => appraiseType !== 3),
        type3: said.find(({ appraiseType }) => appraiseType === 3) ?? null,
      };
    },
    'POST /orderAppraise/queryTag.nd': ({ fields }) => ({
      date: (tags[fields.appraiseType] ?? [])
        .slice(...(fields.starNumber && fields.starNumber < 4 ? [4] : [0, 4]))
        .map((tag, at) => ({ id: fields.appraiseType * 10 + at, tag })),
    }),
    'POST /orderAppraise/save.nd': ({ world, fields }) => {
      // Who complains is first told where somebody answers at once.
      if (fields.appraiseType === 2 && fields.outType)
        return {
          ...{ outType: 1, outPhone: '4000000000' },
          outMessage: '投诉将在24小时内回复，紧急问题请拨打4000000000联系客服。',
        };
      world.advice.unshift({
        ...(fields as World['advice'][0]),
        createdDateStr: stamp(),
      });
    },
  }),
  ...mainOpen({
    'GET /route/index.html': () =>
      new Response(routePage, { headers: { 'content-type': 'text/html; charset=utf-8' } }),
  }),
  ...terminal({ cancelZhshSapOrder: callOff }),
  ...dms({
    toOmsView: ({ world, fields, origin }) => {
      const id = Number(fields.documentNum) % 10;
      const isThere = world.orders.length && id;
      return { data: isThere ? [`${origin}/kdvapi/product/viewImg.api?productId=1`] : [] };
    },
  }),
];
