import { useState } from 'react';
import { Modal } from '../../core/kit';
import { ChoiceSheet } from '../../core/popups/ChoiceSheet';
import type { FilterField } from './fields';
import type { FilterBlockProps } from './parts';

/** More options than this open in a sheet with a search. */
const maxChips = 40;

export const hasMany = ({ lv2Obj, data = [] }: FilterField) =>
  !!(lv2Obj?.isSearch || lv2Obj?.isHotSearch) || data.length > maxChips;

/** A sheet with a field's options, and a search by name. */
export function OptionSheet({ field, form, onClose }: FilterBlockProps & { onClose: () => void }) {
  const [text, setText] = useState('');
  const asksServer = !!field.lv2Obj?.isHotSearch && form.search;
  function close() {
    // Loads all options again for the next search.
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
          onChange(newText) {
            setText(newText);
            if (asksServer) form.search?.(field, newText);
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
