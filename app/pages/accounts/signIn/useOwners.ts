import { useRef, useState } from 'react';
import { MainApiClient as api, ask } from '../../../api';
import { useAnswer } from '../../../core/frames/useAnswer';
import { checkPhone } from '../../../core/Validators';

/** An account that a phone's number belongs to. */
interface Owner {
  name: string;
  account: string;
}

const ownersOf = async (phone: string): Promise<Owner[]> =>
  (await ask(api.queryAccountByPhonend_GET, { phone }, { pick: 'list' })) ?? [];

/** The accounts behind a typed number, as soon as it is complete; the first one unless another is chosen. */
export function useOwners(typed: string) {
  const complete = checkPhone(typed);
  const asked = useRef<Promise<Owner[]>>(undefined);
  const { value, loading, failure, reload } = useAnswer(complete && typed, () => {
    asked.current = ownersOf(typed);
    return asked.current;
  });
  const [picked, setPicked] = useState<Owner>();
  const [openFor, setOpenFor] = useState('');
  const list = value ?? [];
  const chosen = list.find(owner => owner.account === picked?.account) ?? list[0];

  /** Waits for an answer that is still under way, and asks again after a failure. */
  async function found(): Promise<Owner[]> {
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
    pick(owner: Owner) {
      setPicked(owner);
      setOpenFor('');
    },
    /** The account to sign in with. */
    async account() {
      if (!loading && !failure) return chosen?.account;
      const [first] = await found().catch((): Owner[] => []);
      return first?.account;
    },
  };
}
