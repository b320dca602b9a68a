import type { FullReceipt, Receipt } from '../../api/records/receipts';
import {
  Card,
  DetailScreen,
  Facts,
  Price,
  SectionTitle,
  Tag,
  useParams,
} from '../../ComponentLibrary';
import { NavigationService } from '../../core/NavigationService';
import { Bill } from './claims/Bill';
import { claimTypes, isUnclaimed, loadReceipt, receiptFacts } from './claims/receipts';
import { useGoBack } from './claims/useGoBack';

export interface Params {
  type: Receipt;
}

/** A received payment, with its claims. */
export default function ClaimDetail() {
  const { type: listedReceipt } = useParams<Params>();
  useGoBack();
  return (
    <DetailScreen<FullReceipt>
      title="资金认领明细"
      load={() => loadReceipt(listedReceipt?.id)}
      reloadOn="focus"
      actions={[
        {
          label: '认领',
          when: isUnclaimed,
          run: ({ id }) => NavigationService.navigate('ClaimProcessing', { type: { id } }),
          main: true,
        },
      ]}
    >
      {receipt => (
        <>
          <Bill receipt={receipt} facts={receiptFacts(receipt)} />
          <SectionTitle>认领明细</SectionTitle>
          {receipt.entryentity?.map((claim, index) => (
            <Card
              key={index}
              title="收款金额"
              right={<Tag text={claimTypes[Number(claim.e_claimtype)]} filled />}
            >
              <Price value={claim.e_actamt} size={20} />
              <Facts
                small
                rows={[
                  [
                    `${claim.ruvi_e_product?.name ?? ''} `,
                    claim.ruvi_debeitrange === 'N' ? '正常机' : '样机',
                  ],
                  ['办事处:', claim.ruvi_agency?.name],
                  ['认领人:', claim.e_claimperson?.name],
                  ['认领时间:', claim.e_modifytime],
                ]}
              />
            </Card>
          ))}
        </>
      )}
    </DetailScreen>
  );
}
