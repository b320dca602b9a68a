import { useRef, useState } from 'react';
import { MainApiClient as api, ask } from '../../../api';
import type { PhoneOwner } from '../../../api/records/accounts';
import { useAnswer } from '../../../core/frames/useAnswer';
import { checkPhone } from '../../../core/Validators';

const ownersOf = async (phone: string): Promise<PhoneOwner[]> =>
  (await ask(api.queryAccountByPhonend_GET, { phone })) ?? [];

/** The accounts behind a typed number, as soon as it is complete; the first one unless another is chosen. */
export function useOwners(typed: string) {
  const complete = checkPhone(typed);
  const asked = useRef<Promise<PhoneOwner[]>>(undefined);
  const { value, loading, failure, reload } = useAnswer(complete && typed, () => {
    asked.current = ownersOf(typed);
    return asked.current;
  });
  const [picked, setPicked] = useState<PhoneOwner>();
  const [openFor, setOpenFor] = useState('');
  const list = value ?? [];
  const chosen = list.find(owner => owner.account === picked?.account) ?? list[0];

  /** Waits for an answer that is still under way, and asks again after a failure. */
  async function found(): Promise<PhoneOwner[]> {
    if (!complete) return [];
    if (failure) reload();
    return (await asked.current) ?? [];
  }

  return {
    list,
    chosen,
    failure,
    found,
    /** The list stands open for a choice; never that of another number. */
    open: openFor === typed && list.length > 0,
    toggle: () => setOpenFor(openFor === typed ? '' : typed),
    pick(owner: PhoneOwner) {
      setPicked(owner);
      setOpenFor('');
    },
    /** The account to sign in with. */
    async account() {
      if (!loading && !failure) return chosen?.account;
      const [first] = await found().catch((): PhoneOwner[] => []);
      return first?.account;
    },
  };
}
