import { MainApiClient as api, ask } from '../../api';
import type { Participation } from '../../api/records/activities';
import { FormScreen, Totals, useParams } from '../../ComponentLibrary';
import { whileBusy } from '../../core/kit/whileBusy';
import { type Deposit, depositSums, payDeposit } from './deposit/deposit';
import { depositFields } from './deposit/fields';
import { claimedLines, partsOf } from './participation/records';

interface Claims {
  claims: Deposit[];
}

async function load(claims: Participation[]): Promise<Claims> {
  const list = await ask(api.marketActivity_unionPayInitnd_POST, { list: claims });
  return {
    claims: (list ?? []).map(record => ({
      id: record.id,
      name: record.activityName,
      discount: record.discountTypeName,
      until: record.transferExpireDateDesc,
      // In this answer, separate products are also described by their line, not by the record.
      lines: claimedLines(record, partsOf(record)),
      sets: 1,
      agreed: false,
      suppliers: [],
      supplier: { key: '', name: record.orgName ?? '' },
      isFenXiao: record.isFenXiao,
    })),
  };
}

const pay = async ({ claims }: Claims) =>
  payDeposit(
    await whileBusy(
      ask(
        api.marketActivity_unionPaynd_POST,
        { list: claims.map(({ id }) => ({ id })) },
        { ok: [0] },
      ),
    ),
  );

const fields = depositFields({ readOnly: true });

/** Totals without the volume. */
function summary({ claims }: Claims) {
  const { quantity, amount } = depositSums(claims.flatMap(({ lines }) => lines));
  return <Totals amountName="定金" quantity={quantity} amount={amount} />;
}

export interface Params {
  goodsList: Participation[];
}

/** Form to pay the deposits of several claims at once. */
export default function ConfirmPayPage() {
  const { goodsList: claims = [] } = useParams<Params>();
  return (
    <FormScreen<Claims>
      title="确认支付"
      load={() => load(claims)}
      fields={[{ kind: 'lines', key: 'claims', label: '活动', title: () => '', fields }]}
      summary={summary}
      sendLabel="确认支付"
      next={pay}
    />
  );
}
