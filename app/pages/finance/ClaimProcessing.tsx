import type { Receipt } from '../../api/records/receipts';
import {
  CostlyForm,
  type Field,
  FileUploadAlong,
  isBlank,
  useParams,
} from '../../ComponentLibrary';
import { Bill } from './claims/Bill';
import {
  beginClaim,
  blankClaimLine,
  type Claim,
  type ClaimLine,
  claim,
  isAmount,
  loadSellers,
} from './claims/claim';
import { loadReceipt, receiptFacts } from './claims/receipts';
import { useGoBack } from './claims/useGoBack';

const requiredKeys = ['office', 'group', 'range', 'amount', 'seller'] as const;

const lineFields = ({ choices }: Claim): Field<ClaimLine>[] => [
  {
    kind: 'choice',
    key: 'office',
    label: '办事处',
    required: true,
    placeholder: '请选择办事处',
    options: choices.offices,
    clears: ['seller'],
    rules: [
      [({ amount }) => !isAmount(amount), '请输入正确的金额，最多支持两位小数'],
      [line => requiredKeys.some(key => isBlank(line[key])), '请完善数据'],
    ],
  },
  {
    kind: 'choice',
    key: 'group',
    label: '物料组',
    required: true,
    placeholder: '请选择物料组',
    options: choices.groups,
    clears: ['seller'],
  },
  {
    kind: 'choice',
    key: 'range',
    label: '信贷范围',
    required: true,
    placeholder: '请选择信贷范围',
    options: choices.ranges,
  },
  {
    kind: 'amount',
    key: 'amount',
    label: '认领金额',
    required: true,
    placeholder: '请输入认领金额',
    max: 16,
  },
  {
    kind: 'choice',
    key: 'seller',
    label: '业务员',
    required: true,
    placeholder: '请选择业务员',
    options: loadSellers,
  },
];

const fields: Field<Claim>[] = [
  {
    kind: 'photos',
    key: 'pictures',
    label: '附件',
    uploader: FileUploadAlong,
    max: Number.POSITIVE_INFINITY,
  },
  {
    kind: 'lines',
    key: 'lines',
    section: '认领明细',
    label: '明细',
    add: '添加',
    fields: lineFields,
    newLine: blankClaimLine,
    keepOne: '至少填写一项',
  },
];

export interface Params {
  type: Pick<Receipt, 'id'>;
}

/** A form on which the dealer declares what a received payment is for. */
export default function ClaimProcessing() {
  const { type: openedReceipt } = useParams<Params>();
  useGoBack();
  return (
    <CostlyForm<Claim>
      title="资金认领"
      load={() => beginClaim(openedReceipt?.id)}
      header={({ receipt }) => <Bill receipt={receipt} facts={receiptFacts(receipt)} />}
      fields={fields}
      send={claim}
      done="操作成功"
      afterRefusal={async ({ receipt: { id } }) => ({ receipt: await loadReceipt(id) })}
      lookAt={({ receipt }) => ({
        name: '资金认领明细',
        route: 'claimDetail',
        params: { type: receipt },
      })}
    />
  );
}
