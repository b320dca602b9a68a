import { useEffect, useState } from 'react';
import { MainApiClient as api, ask } from '../../../api';
import type { Id } from '../../../api/records/common';
import { palette, AtomicStyles as s, Text, useInFront } from '../../../ComponentLibrary';
import { isOne, sleep } from '../../../core/CommonUtils';
import { useLatest } from '../../../core/frames/useLatest';
import { whileBusy } from '../../../core/kit/whileBusy';
import { NavigationService } from '../../../core/NavigationService';

/** A specialty store that is being built, with the payments that its dealer owes. */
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

/** Whether a deposit for the decoration is needed and still missing. */
export const needsDeposit = ({ isShowDeposit, isExistsFlag }: Construction) =>
  isOne(isShowDeposit) && !isOne(isExistsFlag);

export async function isDepositPaid({ specialShopKdvCode: specialShopCode }: Construction) {
  const payment = await ask(api.custShop_specialShopTransactionsnd_POST, { specialShopCode });
  return payment ? !!payment.isExist : true;
}

const isAlreadyPaid = ({ data }: { data?: { errCode?: string } }) =>
  data?.errCode === 'TARGET_HAS_PAID';

/** URL of the bank's page for the deposit. Refused if the deposit is already paid. */
const loadPaymentUrl = (
  { transactionsId: transactionId, DepositMoney: downPayment, checkId }: Construction,
  quiet = false,
): Promise<string> =>
  ask(
    api.custShop_payInfond_POST,
    { transactionId, downPayment, checkId },
    { ok: answer => `${answer?.code}` === '0' && !isAlreadyPaid(answer), options: { quiet } },
  );

/** Opens the bank's page. Resolves with true if the deposit is already paid. */
export const pay = (site: Construction): Promise<boolean> =>
  whileBusy(loadPaymentUrl(site)).then(
    url => {
      NavigationService.navigate('SpecialPayInfo', { url });
      return false;
    },
    refusal => {
      if (isAlreadyPaid(refusal)) return true;
      throw refusal;
    },
  );

const pollInterval = 2000;
const pollTimeout = 180_000;

/** Checks for a while whether the deposit was paid, each time the user returns from the bank. */
export function PaymentWatch({ site, onPaid }: { site: Construction; onPaid: () => void }) {
  const isInFront = useInFront();
  const [isChecking, setIsChecking] = useState(true);
  const latest = useLatest({ site, onPaid });

  useEffect(() => {
    if (!isInFront) return;
    let isActive = true;
    async function checkPayment() {
      for (const end = Date.now() + pollTimeout; Date.now() < end; ) {
        await sleep(pollInterval);
        if (!isActive) return;
        const isPaid = await loadPaymentUrl(latest.current.site, true).then(
          () => false,
          isAlreadyPaid,
        );
        if (isActive && isPaid) return latest.current.onPaid();
      }
      setIsChecking(false);
    }
    setIsChecking(true);
    checkPayment();
    return () => {
      isActive = false;
    };
  }, [isInFront, latest]);

  return (
    isChecking && (
      <Text style={[s.pb(10), s.fSize(12), s.color(palette.muted)]}>
        正在确认支付结果，您可以继续填写…
      </Text>
    )
  );
}
