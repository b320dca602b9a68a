import { useState } from 'react';
import { ChoiceSheet } from './ChoiceSheet';
import { DialogBox } from './DialogBox';
import { Mask } from './Mask';
import { isTicked, type TickItem, toggled } from './ticks';
import { useSearch } from './useSearch';

interface Props<T> {
  visible: boolean;
  title?: string;
  list?: T[];
  /** Called with the items and their ticks, however the sheet is closed. */
  closeCallBack?: (list: T[]) => void;
}

/** A sheet for ticking several items. */
export function MaskMultiSelect<T extends TickItem>(props: Props<T>) {
  const { visible, title, list: given = none, closeCallBack } = props;
  const [ticks, setTicks] = useState({ given, list: given as T[] });
  const [refused, setRefused] = useState('');
  const search = useSearch(given);
  const list = ticks.given === given ? ticks.list : (given as T[]);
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
              ? setRefused(item.name)
              : setTicks({ given, list: toggled(list, item) })
          }
          onClose={close}
        />
      </Mask>
      <Mask visible={!!refused} usepopup onClose={() => setRefused('')}>
        <DialogBox actions={[{ label: '知道了', onPress: () => setRefused(''), main: true }]}>
          {`${refused}岗位需要先创建档案，然后再绑定账号，请到PC端操作`}
        </DialogBox>
      </Mask>
    </>
  );
}

const none: never[] = [];
