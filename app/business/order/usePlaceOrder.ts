import { useRef } from 'react';
import { regionNames } from '../../components/region/cascade';
import { check } from '../../components/screen/check';
import { money } from '../../components/screen/figures';
import { useParams } from '../../components/screen/Page';
import { joined, phrase } from '../../components/screen/phrases';
import { useOnReturn } from '../../components/screen/useOnReturn';
import { useSubmission } from '../../components/screen/useSubmission';
import { allInOrder } from '../../core/allInOrder';
import { isImpatientTap } from '../../core/kit/SecondTap';
import { whileBusy } from '../../core/kit/whileBusy';
import { NavigationService } from '../../core/NavigationService';
import { UnknownResult } from '../../core/outcome';
import { confirm, notice } from '../../core/popups/dialogs';
import { fetchPages } from '../../core/router/registry';
import { refreshCartCount } from '../goods/buying';
import { finishOrder, orderResults, type ReturnButton } from '../payment/finishOrder';
import { payPassword } from '../payment/payPassword';
import { daysNotPast, UserActionNeeded } from './checks';
import { goodsTotals, type Order } from './order';
import type { OrderSpec, PlacedOrder } from './spec';
import { stopIfChanged } from './stopIfChanged';

/** The text that the user confirms. */
function summary({ lines, method, regions, street, contact, phone, chosen }: Order) {
  const { quantity, amount } = goodsTotals(lines);
  const details = [
    phrase`配送方式：${method?.name}`,
    phrase`收货地址：${method?.toUser ? joined(' ', regionNames(regions), street) : chosen.address?.name}`,
    method?.toUser && phrase`收货人：${joined(' ', contact, phone)}`,
  ];
  return joined('\n', `共${quantity}件，合计￥${money(amount)}`, ...details);
}

const backToMall: ReturnButton = { buttonTitle: '继续购物', route: 'procurement' };

/** Every order form accepts `onOrdered`. It is called once the goods were, or may have been, ordered. */
export interface OrderFormParams {
  onOrdered?: () => void;
}

/** Checks an order, asks for approval, sends it once, and shows the result. */
export function usePlaceOrder<O extends Order>(
  spec: OrderSpec<O>,
  complete: (runChecks: (order: O) => Promise<O>) => Promise<O>,
  change: (changes: Partial<Order>) => void,
) {
  const { checks, approval, passwordTexts, send, list, back } = spec;
  const { onOrdered } = useParams<OrderFormParams>();
  const submit = useSubmission(send, { lookAt: list.name, neverResend: true });

  /** Set while the payment page is open: shows the result when the user returns, whether they paid or not. */
  const showResult = useRef<() => void>(undefined);
  useOnReturn(() => showResult.current?.());

  function notifyOpener() {
    refreshCartCount();
    onOrdered?.();
  }

  async function showOutcome({ orderCode, feeCode, payPage, message }: PlacedOrder) {
    notifyOpener();
    if (message) await notice(message);
    function finish() {
      const hasOwnPage = typeof back === 'function';
      // Only `finishOrder` leads to the payment of the fee, without which the order lapses.
      if (!hasOwnPage || feeCode)
        return finishOrder(
          { feeCode, orderCode, orderList: list.route },
          hasOwnPage ? backToMall : back,
        );
      const { route, params } = back(orderCode);
      NavigationService.replace(route, params);
    }
    if (!payPage) return finish();
    showResult.current = finish;
    NavigationService.push('PublicWebview', { url: payPage, title: '订单支付' });
  }

  /**
   * Sends the order. Returns the next step, which runs after the password dialog or the spinner has
   * closed.
   */
  const sendOrder = (order: O, comparison: Promise<void>) =>
    comparison
      .then(() => submit(order))
      .then(
        placedOrder => () => showOutcome(placedOrder),
        error => {
          if (error instanceof UserActionNeeded) return () => error.run(change);
          if (!(error instanceof UnknownResult)) throw error;
          return async () => {
            // The order may exist, so the previous page must not offer its goods again.
            notifyOpener();
            await notice(error.message, { ok: `查看${list.name}` });
            NavigationService.leaveFor(list.route);
          };
        },
      );

  async function checkOrder() {
    const resultPages = [...orderResults, ...(typeof back === 'function' ? [back('').route] : [])];
    const [order] = await allInOrder(
      complete(latest => check(latest, [...daysNotPast, ...checks])),
      // Without a result page, users would order a second time. So these pages are loaded before the
      // order is sent.
      fetchPages(list.route, 'PublicWebview', ...resultPages),
    );
    return order;
  }

  return async function placeOrder() {
    const isImpatient = isImpatientTap();
    // The form is covered from the first check on, so that what was checked is what is sent.
    const order = await whileBusy(checkOrder()).catch(error => {
      if (!(error instanceof UserActionNeeded)) throw error;
      error.run(change);
    });
    if (!order) return;
    let next: (() => unknown) | undefined;
    let comparison = Promise.resolve();
    const startComparison = () => {
      comparison = stopIfChanged(order, spec);
      comparison.catch(() => {});
    };
    const run = async () => {
      next = await sendOrder(order, comparison);
    };
    const approvalKind = typeof approval === 'function' ? approval(order) : approval;
    if (approvalKind === 'payPassword')
      // Compares the goods while the password is being checked, so that the user doesn't wait
      // longer.
      await payPassword({
        amount: goodsTotals(order.lines).amount,
        texts: passwordTexts,
        before: startComparison,
        run,
      });
    else if (
      approvalKind === 'none'
        ? !isImpatient
        : await confirm(summary(order), { title: '确认提交订单？' })
    ) {
      startComparison();
      await whileBusy(run());
    }
    await next?.();
  };
}
