import type { ComponentProps } from 'react';
import type { AcceptedSale } from '../../../api/gateway/retail';
import { CostlyForm, DeliveryNotices, Totals } from '../../../ComponentLibrary';
import { CustomerLookup } from './CustomerLookup';
import { reloadSaleStock } from './outbound';
import { type RetailSale, saleTotals } from './sale';
import type { SaleForm } from './salePayload';
import { saleConfirmation, sendSale, useAfterSale } from './send';

type Form = ComponentProps<typeof CostlyForm<RetailSale, AcceptedSale>>;

interface Props extends Pick<Form, 'fields' | 'checks' | 'secondButton'> {
  title: string;
  form: SaleForm;
  load: () => Promise<RetailSale>;
  /** If given, the customer is looked up by phone number, with these options. */
  customerLookup?: (
    sale: RetailSale,
  ) => Omit<ComponentProps<typeof CustomerLookup>, 'sale' | 'set'>;
}

/** The form of all sales to end users. After sending, the delivery fee is paid if there is one. */
export const SaleScreen = ({ title, form, load, customerLookup, ...formProps }: Props) => (
  <CostlyForm<RetailSale, AcceptedSale>
    {...formProps}
    title={title}
    load={load}
    header={<DeliveryNotices entry />}
    summary={sale => {
      const { of, quantity, amount } = saleTotals(sale);
      return (
        <Totals amountName={of} quantity={quantity} amount={sale.unpriced ? undefined : amount} />
      );
    }}
    confirm={saleConfirmation}
    send={sale => sendSale(sale, form)}
    refusalTitle="提交失败"
    afterRefusal={reloadSaleStock}
    afterwards={useAfterSale()}
    lookAt={{ name: '销售订单查询', route: 'Salesorder' }}
  >
    {(sale, fill) =>
      customerLookup && <CustomerLookup sale={sale} set={fill} {...customerLookup(sale)} />
    }
  </CostlyForm>
);
