import type { StyleProp, ViewStyle } from 'react-native';
import { MainApiClient as api } from '../api';
import { ask } from '../api/ask';
import { Suggest } from '../components/suggest/Suggest';

interface Contact {
  contact: string;
  phone: string;
}

interface Props {
  /** `id`: the delivery address. */
  params: { id?: string | number };
  isShow: boolean;
  style?: StyleProp<ViewStyle>;
  onChange: (contact: Contact, picked: true) => void;
}

/**
 * Lists the contacts of a delivery address, and reports the first one at once.
 * @deprecated Use the field "find" of a form.
 */
export const SelectContact = ({ params, isShow, style, onChange }: Props) => (
  <Suggest<Contact>
    shown={isShow}
    text={`${params.id ?? ''}`}
    min={1}
    load={async id => (await ask(api.address_getAddressContactsnd_GET, { id })) ?? []}
    onAnswer={contacts => contacts?.[0] && onChange(contacts[0], true)}
    lines={({ contact, phone }) => [contact, phone]}
    onPick={contact => onChange(contact, true)}
    style={style}
  />
);
