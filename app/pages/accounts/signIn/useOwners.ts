import { useState } from 'react';
import { MainApiClient as api, ask } from '../../../api';
import { useAnswer } from '../../../core/frames/useAnswer';
import { checkPhone } from '../../../core/Validators';

/** An account that a phone's number belongs to. */
export interface Owner {
  name: string;
  account: string;
}

const ownersOf = async (phone: string): Promise<Owner[]> =>
  (await ask(api.queryAccountByPhonend_GET, { phone }, { pick: 'list' })) ?? [];

/** The accounts behind a typed number, as soon as it is complete; the first one unless another is chosen. */
export function useOwners(typed: string) {
  const {
    value: list = [],
    loading,
    ...answer
  } = useAnswer(checkPhone(typed) && typed, () => ownersOf(typed));
  const [picked, pick] = useState<Owner>();
  const chosen = list.find(owner => owner.account === picked?.account) ?? list[0];
  return {
    ...answer,
    list,
    chosen,
    pick,
    /** The account to sign in with; waits for an answer that is still under way. */
    async account() {
      if (!loading) return chosen?.account;
      const [first] = await ownersOf(typed).catch((): Owner[] => []);
      return first?.account;
    },
  };
}
