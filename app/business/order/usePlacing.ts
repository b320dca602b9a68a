import { useRef } from 'react';
import { regionNames } from '../../components/region/cascade';
import { check } from '../../components/screen/check';
import { money } from '../../components/screen/figures';
import { useParams } from '../../components/screen/Page';
import { joined, phrase } from '../../components/screen/phrases';
import { useReturn } from '../../components/screen/useReturn';
import { useSubmission } from '../../components/screen/useSubmission';
import { allInOrder } from '../../core/allInOrder';
import { whileBusy } from '../../core/kit/whileBusy';
import { NavigationService } from '../../core/NavigationService';
import { UnknownResult } from '../../core/outcome';
import { confirm, notice } from '../../core/popups/dialogs';
import { fetchPages } from '../../core/router/registry';
import { refreshCartCount } from '../goods/buying';
import { finishOrder, orderResults, type WayBack } from '../payment/finishOrder';
import { payPassword } from '../payment/payPassword';
import { daysNotPast, UserActionNeeded } from './checks';
import { goodsTotals, type Order } from './order';
import type { OrderSpec, Placed } from './spec';
import { stopIfChanged } from './stopIfChanged';

/** What the user agrees to, as it will be ordered. */
function summary({ lines, method, regions, street, contact, phone, chosen }: Order) {
  const { quantity, amount } = goodsTotals(lines);
  const told = [
    phrase`配送方式：${method?.name}`,
    phrase`收货地址：${method?.toUser ? joined(' ', regionNames(regions), street) : chosen.address?.name}`,
    method?.toUser && phrase`收货人：${joined(' ', contact, phone)}`,
  ];
  return joined('\n', `共${quantity}件，合计￥${money(amount)}`, ...told);
}

const toMall: WayBack = { buttonTitle: '继续购物', route: 'procurement' };

/** Any order's form can be opened with `onOrdered`: called once the goods were, or may have been, ordered. */
export interface OrderFormParams {
  onOrdered?: () => void;
}

/** Leads an order from its checks to its result; it is sent once. */
export function usePlacing<O extends Order>(
  spec: OrderSpec<O>,
  complete: (pass: (order: O) => Promise<O>) => Promise<O>,
  change: (changes: Partial<Order>) => void,
) {
  const { checks, approval, texts, send, list, back } = spec;
  const { onOrdered } = useParams<OrderFormParams>();
  const submit = useSubmission(send, { lookAt: list.name, never: true });

  /** Shows the result when the user comes back from the bank's page, whether they paid or not. */
  const result = useRef<() => void>(undefined);
  useReturn(() => result.current?.());

  function tellOpener() {
    refreshCartCount();
    onOrdered?.();
  }

  async function handOver({ orderCode, feeCode, payPage, message }: Placed) {
    tellOpener();
    if (message) await notice(message);
    function finish() {
      const hasOwn = typeof back === 'function';
      // That page doesn't show the fee, and an order whose fee isn't paid lapses.
      if (!hasOwn || feeCode)
        return finishOrder({ feeCode, orderCode, orderList: list.route }, hasOwn ? toMall : back);
      const { route, params } = back(orderCode);
      NavigationService.replace(route, params);
    }
    if (!payPage) return finish();
    result.current = finish;
    NavigationService.push('PublicWebview', { url: payPage, title: '订单支付' });
  }

  /** Sends the order, and gives what to do next, once the password box or the spinner has gone. */
  const attempt = (order: O, compared: Promise<void>) =>
    compared
      .then(() => submit(order))
      .then(
        placed => () => handOver(placed),
        error => {
          if (error instanceof UserActionNeeded) return () => error.run(change);
          if (!(error instanceof UnknownResult)) throw error;
          return async () => {
            // It may have been ordered: the page before must not offer it for another order.
            tellOpener();
            await notice(error.message, { ok: `查看${list.name}` });
            NavigationService.leaveFor(list.route);
          };
        },
      );

  async function checked() {
    const results = [...orderResults, ...(typeof back === 'function' ? [back('').route] : [])];
    const [order] = await allInOrder(
      complete(standing => check(standing, [...daysNotPast, ...checks])),
      // Users who don't see a result place the order again, so its page is loaded first.
      fetchPages(list.route, 'PublicWebview', ...results),
    );
    return order;
  }

  return async function place() {
    // Nothing may change in the form between its checks and what is sent.
    const order = await whileBusy(checked()).catch(error => {
      if (!(error instanceof UserActionNeeded)) throw error;
      error.run(change);
    });
    if (!order) return;
    let next: (() => unknown) | undefined;
    let compared = Promise.resolve();
    const compare = () => {
      compared = stopIfChanged(order, spec);
      compared.catch(() => {});
    };
    const run = async () => {
      next = await attempt(order, compared);
    };
    const way = typeof approval === 'function' ? approval(order) : approval;
    if (way === 'payPassword')
      // The goods are compared while the password is checked, so that the user doesn't wait for it.
      await payPassword({ amount: goodsTotals(order.lines).amount, texts, before: compare, run });
    else if (way === 'none' || (await confirm(summary(order), { title: '确认提交订单？' }))) {
      compare();
      await whileBusy(run());
    }
    await next?.();
  };
}
