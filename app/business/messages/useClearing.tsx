import { useState } from 'react';
import type { ListProps } from '../../components/screen/ListScreen';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Button } from '../../core/controls/Button';
import { IconSvg } from '../../core/controls/IconSvg';
import { Text } from '../../core/controls/Text';
import { palette } from '../../core/palette';

/**
 * "清除未读": what a list of unread messages is given for it. Its rows can be ticked until the ticked
 * ones are cleared. Without `clear` nothing can be: on the side of those that were read.
 */
export function useClearing<Row>(
  clear?: (rows: Row[]) => Promise<unknown>,
): Pick<ListProps<Row>, 'right' | 'batch' | 'onFresh'> {
  const [ticking, setTicking] = useState(false);
  const [filled, setFilled] = useState(false);
  if (!clear) {
    if (ticking) setTicking(false);
    return {};
  }
  const colour = ticking ? '#AAAAAA' : palette.accent;
  return {
    right: (
      <Button style={[s.h100, s.pr(12), s.udr, s.uac]} onPress={() => filled && setTicking(true)}>
        <IconSvg type="clear_notice" width={14} height={14} newfill={colour} />
        <Text style={[s.ml(2), s.fSize(13), s.color(colour)]}>清除未读</Text>
      </Button>
    ),
    batch: ticking
      ? {
          actions: [
            { label: '取消', always: true, run: () => setTicking(false) },
            {
              label: '清除未读',
              none: '请至少勾选一条通知',
              send: async rows => {
                await clear(rows);
                setTicking(false);
              },
              done: '清除未读成功',
            },
          ],
        }
      : undefined,
    onFresh: ({ list }) => setFilled(list.length > 0),
  };
}
