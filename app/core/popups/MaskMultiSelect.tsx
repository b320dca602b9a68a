import { useState } from 'react';
import { ChoiceSheet } from './ChoiceSheet';
import { DialogBox } from './DialogBox';
import { Mask } from './Mask';
import { isTicked, type TickItem, toggleItem } from './ticks';
import { useSearch } from './useSearch';

interface Props<T> {
  visible: boolean;
  title?: string;
  list?: T[];
  /** Gets the items with their ticks, however the sheet is closed. */
  closeCallBack?: (list: T[]) => void;
}

/** A sheet in which several items can be ticked. */
export function MaskMultiSelect<T extends TickItem>(props: Props<T>) {
  const { visible, title, list: givenList = emptyList, closeCallBack } = props;
  const [ticks, setTicks] = useState({ given: givenList, list: givenList as T[] });
  const [refusedName, setRefusedName] = useState('');
  const search = useSearch(givenList);
  const list = ticks.given === givenList ? ticks.list : (givenList as T[]);
  const close = () => closeCallBack?.(list);

  return (
    <>
      <Mask
        visible={visible}
        popup
        maskClosable
        animationType="slide-up"
        title={title}
        onClose={close}
      >
        <ChoiceSheet
          title={title}
          height={420}
          search={search}
          choices={list
            .filter(item => item.name?.includes(search.text))
            .map(item => ({ item, name: item.name, chosen: isTicked(item) }))}
          onPick={item =>
            item.isNotCanSelect
              ? setRefusedName(item.name)
              : setTicks({ given: givenList, list: toggleItem(list, item) })
          }
          onClose={close}
        />
      </Mask>
      <Mask visible={!!refusedName} usepopup onClose={() => setRefusedName('')}>
        <DialogBox actions={[{ label: '知道了', onPress: () => setRefusedName(''), main: true }]}>
          {`${refusedName}岗位需要先创建档案，然后再绑定账号，请到PC端操作`}
        </DialogBox>
      </Mask>
    </>
  );
}

const emptyList: never[] = [];
