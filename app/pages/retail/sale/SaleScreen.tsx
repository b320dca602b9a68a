import type { ComponentProps } from 'react';
import { FormScreen, Reminder, Totals } from '../../../ComponentLibrary';
import { KnownCustomer } from './KnownCustomer';
import type { SaleForm } from './record';
import { type Sale, totalsOf } from './sale';
import { question, type Sold, sendSale, unsent, useAfterSale } from './send';

type Form = ComponentProps<typeof FormScreen<Sale, Sold>>;

interface Props extends Pick<Form, 'fields' | 'checks' | 'second'> {
  title: string;
  form: SaleForm;
  load: () => Promise<Sale>;
  /** With it whoever the store knows by the number is filled in. */
  known?: (sale: Sale) => Omit<ComponentProps<typeof KnownCustomer>, 'sale' | 'set'>;
}

/** Sells what a dealer has to an end user, and leads on to what the delivery costs. */
export const SaleScreen = ({ title, form, load, known, ...asked }: Props) => (
  <FormScreen<Sale, Sold>
    {...asked}
    title={title}
    load={load}
    header={<Reminder entry />}
    summary={sale => {
      const { quantity, amount } = totalsOf(sale);
      return <Totals quantity={quantity} amount={sale.unpriced ? undefined : amount} />;
    }}
    confirm={question}
    send={sale => sendSale(sale, form)}
    refusal="提交失败"
    afterwards={useAfterSale()}
    lookAt={{ name: '销售订单查询', route: 'Salesorder' }}
    leaving={{
      ...unsent,
      when: sale => unsent.when(sale) || (!sale.reviewed && (sale.phone || sale.contact)),
    }}
  >
    {(sale, set) => known && <KnownCustomer sale={sale} set={set} {...known(sale)} />}
  </FormScreen>
);
