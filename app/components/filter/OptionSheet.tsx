import { useState } from 'react';
import { Modal } from '../../core/kit';
import { ChoiceSheet } from '../../core/popups/ChoiceSheet';
import type { FilterField } from './fields';
import type { FilterBlockProps } from './parts';

/** More options than this are looked for by name instead of being spread out. */
const many = 40;

export const hasMany = ({ lv2Obj, data = [] }: FilterField) =>
  !!(lv2Obj?.isSearch || lv2Obj?.isHotSearch) || data.length > many;

/** The options of a long question in a sheet of their own, with a search by name. */
export function OptionSheet({ field, form, onClose }: FilterBlockProps & { onClose: () => void }) {
  const [text, setText] = useState('');
  const asksServer = !!field.lv2Obj?.isHotSearch && form.search;
  function close() {
    // The next search starts from all options again.
    if (asksServer && text) form.search?.(field, '');
    onClose();
  }
  const options = (field.data ?? []).filter(
    ({ name }) => name && (asksServer || name.includes(text)),
  );
  return (
    <Modal visible popup maskClosable title={field.name} onClose={close}>
      <ChoiceSheet
        title={field.name}
        height={440}
        search={{
          text,
          onChange(typed) {
            setText(typed);
            if (asksServer) form.search?.(field, typed);
          },
        }}
        choices={options.map(item => ({ item, name: item.name, chosen: !!item.value }))}
        onPick={option => {
          form.choose(field, option);
          if (field.type === 'radio') close();
        }}
        onClose={close}
      />
    </Modal>
  );
}
