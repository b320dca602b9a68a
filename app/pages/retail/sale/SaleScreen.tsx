import type { ComponentProps } from 'react';
import { DeliveryNotices, FormScreen, Totals } from '../../../ComponentLibrary';
import { KnownCustomer } from './KnownCustomer';
import { saleNow } from './outbound';
import type { SaleForm } from './record';
import { type RetailSale, saleTotals } from './sale';
import { question, type Sold, sendSale, useAfterSale } from './send';

type Form = ComponentProps<typeof FormScreen<RetailSale, Sold>>;

interface Props extends Pick<Form, 'fields' | 'checks' | 'secondButton'> {
  title: string;
  form: SaleForm;
  load: () => Promise<RetailSale>;
  /** With it, what the store knows of the phone number's owner is filled in. */
  known?: (sale: RetailSale) => Omit<ComponentProps<typeof KnownCustomer>, 'sale' | 'set'>;
}

/** Sells what a dealer has to an end user, and leads on to what the delivery costs. */
export const SaleScreen = ({ title, form, load, known, ...asked }: Props) => (
  <FormScreen<RetailSale, Sold>
    {...asked}
    title={title}
    load={load}
    header={<DeliveryNotices entry />}
    summary={sale => {
      const { of, quantity, amount } = saleTotals(sale);
      return (
        <Totals amountName={of} quantity={quantity} amount={sale.unpriced ? undefined : amount} />
      );
    }}
    confirm={question}
    send={sale => sendSale(sale, form)}
    refusalTitle="提交失败"
    afterRefusal={saleNow}
    afterwards={useAfterSale()}
    lookAt={{ name: '销售订单查询', route: 'Salesorder' }}
  >
    {(sale, set) => known && <KnownCustomer sale={sale} set={set} {...known(sale)} />}
  </FormScreen>
);
