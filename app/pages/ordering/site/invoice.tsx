import { useRef } from 'react';
import { View } from 'react-native';
import {
  Actions,
  askForm,
  Card,
  Facts,
  type Field,
  useScrollTarget,
} from '../../../ComponentLibrary';

const [company, person] = [
  { key: '202107230004', name: '企业' },
  { key: '202107230003', name: '个人' },
];

/** An empty invoice, for customers who get one for each building site. */
export const noInvoice = {
  titleType: person,
  invoiceTitle: '',
  invoiceTax: '',
  invoiceAddress: '',
  invoicePhone: '',
  invoiceBank: '',
  invoiceBanknum: '',
  invoiceReceiveAddr: '',
  invoiceReceiveMail: '',
};
export type Invoice = typeof noInvoice;

const forCompany = ({ titleType }: Invoice) => titleType.key === company.key;

const fields: Field<Invoice>[] = [
  { label: '抬头类型', key: 'titleType', kind: 'chips', options: [company, person] },
  { label: '发票抬头', key: 'invoiceTitle', kind: 'text', required: '请填写发票抬头' },
  {
    label: '企业税号',
    key: 'invoiceTax',
    kind: 'text',
    required: '请填写企业税号',
    shown: forCompany,
  },
  {
    label: '注册地址',
    key: 'invoiceAddress',
    kind: 'text',
    required: '请填写注册地址',
    shown: forCompany,
  },
  {
    label: '注册电话',
    key: 'invoicePhone',
    kind: 'text',
    required: '请填写注册电话',
    shown: forCompany,
  },
  {
    label: '开户银行',
    key: 'invoiceBank',
    kind: 'text',
    required: '请填写开户银行',
    shown: forCompany,
  },
  {
    label: '银行账号',
    key: 'invoiceBanknum',
    kind: 'text',
    required: '请填写银行账号',
    shown: forCompany,
  },
  { label: '收票地址', key: 'invoiceReceiveAddr', kind: 'text' },
  { label: '收票邮箱', key: 'invoiceReceiveMail', kind: 'text' },
];

/** The fields of the request. Invoices for a person have no tax number and no bank account. */
export function invoiceFields({ titleType, ...invoice }: Invoice) {
  const { invoiceTax, invoiceBank, invoiceBanknum } = invoice;
  const companyFields = titleType.key === company.key && {
    invoiceTax,
    invoiceBank,
    invoiceBanknum,
  };
  return {
    invoiceType: '15691143852',
    taxRateId: '74584533',
    invoiceTitleType: titleType.key,
    ...invoice,
    ...(companyFields || { invoiceTax: '', invoiceBank: '', invoiceBanknum: '' }),
  };
}

interface Props {
  invoice: Invoice;
  onChange: (invoice: Invoice) => void;
}

export function InvoiceCard({ invoice, onChange }: Props) {
  // Keeps what was typed if the sheet is closed too early.
  const draft = useRef(invoice);
  return (
    <View ref={useScrollTarget('开票信息')}>
      <Card title="开票信息">
        <Facts
          rows={[
            ['抬头类型', invoice.titleType.name],
            ['发票抬头', invoice.invoiceTitle, { fallback: '请填写' }],
            ['企业税号', invoice.invoiceTax, { when: forCompany(invoice) }],
          ]}
        />
        <Actions
          row={invoice}
          of={[
            {
              label: '删除',
              when: ({ invoiceTitle }) => invoiceTitle,
              confirm: { content: '您确定要删除发票信息吗？', cancel: '我再想想' },
              run() {
                draft.current = noInvoice;
                onChange(noInvoice);
              },
            },
            {
              label: '填写',
              main: true,
              run: async () => {
                const newInvoice = await askForm('开票信息', { fields, initial: draft });
                if (newInvoice) onChange(newInvoice);
              },
            },
          ]}
        />
      </Card>
    </View>
  );
}
