import { NavigationService, type RouteName } from '../../core/NavigationService';

interface FinishedOrder {
  /** Of the fee documents that the order raised, joined by commas. */
  feeCode?: string;
  /** The order's number, or several as one text. */
  orderCode?: string;
  /** Where its orders are listed. */
  orderList: RouteName;
}

export interface WayBack {
  /** "继续购物" */
  buttonTitle: string;
  route: RouteName;
}

/** Where an accepted order can lead. */
export const orderResults: RouteName[] = ['MultiplePay', 'OrderSuccess'];

/**
 * Leads on from an order that was accepted: to its fees when it has any, else to the result. Takes
 * the form's place, so that going back never leads into a form that has been sent.
 */
export function finishOrder(
  { feeCode, orderCode, orderList }: FinishedOrder,
  { buttonTitle, route }: WayBack,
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
