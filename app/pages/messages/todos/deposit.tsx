import { useEffect, useState } from 'react';
import { MainApiClient as api, ask } from '../../../api';
import type { Id } from '../../../api/records/common';
import { palette, AtomicStyles as s, Text, useInFront } from '../../../ComponentLibrary';
import { isOne, sleep } from '../../../core/CommonUtils';
import { useLatest } from '../../../core/frames/useLatest';
import { NavigationService } from '../../../core/NavigationService';

/** A specialty store that is being built, and what its dealer still has to hand in. */
export interface Construction {
  custFullName: string;
  specialShopName: string;
  specialShopKdvCode: string;
  checkId: Id;
  transactionsId: Id;
  DepositMoney: Id;
  isShowDeposit: number | boolean;
  isExistsFlag: number | boolean;
  isNewCreate: number | boolean;
}

/** A deposit for the decoration belongs to it, and none was handed in before. */
export const asksDeposit = ({ isShowDeposit, isExistsFlag }: Construction) =>
  isOne(isShowDeposit) && !isOne(isExistsFlag);

export async function isDepositPaid({ specialShopKdvCode: specialShopCode }: Construction) {
  const payment = await ask(api.custShop_specialShopTransactionsnd_POST, { specialShopCode });
  return payment ? !!payment.isExist : true;
}

/** The bank's page for the deposit; refused as soon as that is paid. */
const payment = (
  { transactionsId: transactionId, DepositMoney: downPayment, checkId }: Construction,
  quiet = false,
): Promise<string> =>
  ask(
    api.custShop_payInfond_POST,
    { transactionId, downPayment, checkId },
    { ok: [0], options: { quiet } },
  );

const saysPaid = ({ data }: { data?: { errCode?: string } }) => data?.errCode === 'TARGET_HAS_PAID';

/** Leads to the bank; true when there is nothing left to be paid. */
export const pay = (site: Construction): Promise<boolean> =>
  payment(site).then(
    url => {
      NavigationService.navigate('SpecialPayInfo', { url });
      return false;
    },
    refusal => {
      if (saysPaid(refusal)) return true;
      throw refusal;
    },
  );

const pause = 2000;
const patience = 180_000;

/** Looks whether the deposit was paid, whenever its user comes back from the bank. */
export function PaymentWatch({ site, onPaid }: { site: Construction; onPaid: () => void }) {
  const inFront = useInFront();
  const [looks, setLooks] = useState(true);
  const now = useLatest({ site, onPaid });

  useEffect(() => {
    if (!inFront) return;
    let goesOn = true;
    async function look() {
      for (const end = Date.now() + patience; Date.now() < end; ) {
        await sleep(pause);
        if (!goesOn) return;
        const paid = await payment(now.current.site, true).then(() => false, saysPaid);
        if (goesOn && paid) return now.current.onPaid();
      }
      setLooks(false);
    }
    setLooks(true);
    look();
    return () => {
      goesOn = false;
    };
  }, [inFront, now]);

  return (
    looks && (
      <Text style={[s.pb(10), s.fSize(12), s.color(palette.muted)]}>
        正在确认支付结果，您可以继续填写…
      </Text>
    )
  );
}
