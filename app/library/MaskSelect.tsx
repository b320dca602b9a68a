import { ChoiceSheet } from '../core/popups/ChoiceSheet';
import { Mask } from '../core/popups/Mask';
import { useSearch } from '../core/popups/useSearch';

interface Props<T> {
  visible: boolean;
  title?: string;
  list?: T[];
  /** The fields that contain an item's name and its id. */
  name: keyof T;
  code: keyof T;
  selectedObj?: Partial<T> | null;
  isSearch?: boolean | number;
  callback?: (item: T) => void;
  onClose?: () => void;
}

/**
 * A sheet for choosing one item.
 * @deprecated Use `choose`.
 */
export function MaskSelect<T extends object>(props: Props<T>) {
  const { visible, title, list = [], name, code, selectedObj, isSearch, callback, onClose } = props;
  const search = useSearch(props.list);
  const nameOf = (item: T) => String(item[name] ?? '');
  const isDisabled = (item: T) => 'disabled' in item && item.disabled === 1;
  const selectedCode = selectedObj?.[code];

  return (
    <Mask
      visible={visible}
      popup
      maskClosable
      animationType="slide-up"
      title={title}
      onClose={onClose}
    >
      <ChoiceSheet
        title={title}
        height={350}
        search={isSearch ? search : undefined}
        choices={list
          .filter(item => (isSearch ? nameOf(item).includes(search.text) : nameOf(item)))
          .map(item => ({
            item,
            name: nameOf(item),
            disabled: isDisabled(item),
            chosen: selectedCode !== undefined && String(selectedCode) === String(item[code]),
          }))}
        onPick={item => {
          if (!isDisabled(item)) onClose?.();
          callback?.(item);
        }}
        onClose={onClose}
      />
    </Mask>
  );
}
