import type { StyleProp, ViewStyle } from 'react-native';
import { MainApiClient as api } from '../api';
import { ask } from '../api/ask';
import { Suggest } from '../components/suggest/Suggest';

interface Bank {
  code: string;
  name: string;
}

interface Props {
  /** `id`: the typed part of the bank's name. */
  params: { id?: string };
  isShow: boolean;
  style?: StyleProp<ViewStyle>;
  onChange: (bank: Bank) => void;
}

/** @deprecated Use the field "find" of a form. */
export const SelectBank = ({ params, isShow, style, onChange }: Props) => (
  <Suggest<Bank>
    shown={isShow}
    text={params.id ?? ''}
    min={1}
    load={async searchKeywords =>
      (await ask(api.distributor_findBankInfoComboboxapi_GET, { searchKeywords })) ?? []
    }
    lines={({ name }) => [name]}
    onPick={onChange}
    style={style}
  />
);
