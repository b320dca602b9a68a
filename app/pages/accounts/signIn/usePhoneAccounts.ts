import { useRef, useState } from 'react';
import { MainApiClient as api, ask } from '../../../api';
import type { PhoneOwner } from '../../../api/records/accounts';
import { useAnswer } from '../../../core/frames/useAnswer';
import { checkPhone } from '../../../core/Validators';

const loadAccounts = async (phone: string): Promise<PhoneOwner[]> =>
  (await ask(api.queryAccountByPhonend_GET, { phone })) ?? [];

/** The accounts with the entered phone number. The first one is chosen by default. */
export function usePhoneAccounts(phone: string) {
  const isComplete = checkPhone(phone);
  const request = useRef<Promise<PhoneOwner[]>>(undefined);
  const { value, loading, failure, reload } = useAnswer(isComplete && phone, () => {
    request.current = loadAccounts(phone);
    return request.current;
  });
  const [pickedAccount, setPickedAccount] = useState<PhoneOwner>();
  const [openForPhone, setOpenForPhone] = useState('');
  const list = value ?? [];
  const chosenAccount = list.find(account => account.account === pickedAccount?.account) ?? list[0];

  /** Waits for the accounts. After a failure, loads them again. */
  async function waitForAccounts(): Promise<PhoneOwner[]> {
    if (!isComplete) return [];
    if (failure) reload();
    return (await request.current) ?? [];
  }

  return {
    list,
    chosen: chosenAccount,
    failure,
    waitForAccounts,
    /** The list is open. It closes when the number changes. */
    open: openForPhone === phone && list.length > 0,
    toggle: () => setOpenForPhone(openForPhone === phone ? '' : phone),
    pick(owner: PhoneOwner) {
      setPickedAccount(owner);
      setOpenForPhone('');
    },
    /** The account to sign in with. */
    async account() {
      if (!loading && !failure) return chosenAccount?.account;
      const [first] = await waitForAccounts().catch((): PhoneOwner[] => []);
      return first?.account;
    },
  };
}
