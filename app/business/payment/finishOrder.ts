import { NavigationService, type RouteName } from '../../core/NavigationService';

interface FinishedOrder {
  /** Codes of the order's fee documents, joined by commas. */
  feeCode?: string;
  /** The order's code, or several as one text. */
  orderCode?: string;
  /** The page that lists these orders. */
  orderList: RouteName;
}

export interface ReturnButton {
  buttonTitle: string;
  route: RouteName;
}

/** The pages to which an accepted order can lead. */
export const orderResults: RouteName[] = ['MultiplePay', 'OrderSuccess'];

/**
 * Replaces the form of an accepted order by the payment of its fees, or else by the result. So
 * going back never leads to a form that was already sent.
 */
export function finishOrder(
  { feeCode, orderCode, orderList }: FinishedOrder,
  { buttonTitle, route }: ReturnButton,
) {
  if (feeCode)
    NavigationService.replace('MultiplePay', {
      feeCode,
      orderCode,
      orderList,
      navigateTitle: buttonTitle,
      navigateRoute: route,
    });
  else
    NavigationService.replace('OrderSuccess', {
      data: orderCode,
      orderNavigation: orderList,
      buttonTitle,
      gobackNavigation: route,
    });
}
