import { useState } from 'react';
import type { ListProps } from '../../components/screen/ListScreen';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Button } from '../../core/controls/Button';
import { IconSvg } from '../../core/controls/IconSvg';
import { Text } from '../../core/controls/Text';
import { palette } from '../../core/palette';

/**
 * Adds "清除未读" to a list of unread messages: users tick rows, and `clear` marks them as read. Lists
 * without `clear`, such as those of read messages, don't get the button.
 */
export function useClearing<Row>(
  clear?: (rows: Row[]) => Promise<unknown>,
): Pick<ListProps<Row>, 'right' | 'batch' | 'onFresh'> {
  const [isSelecting, setIsSelecting] = useState(false);
  const [hasRows, setHasRows] = useState(false);
  if (!clear) {
    if (isSelecting) setIsSelecting(false);
    return {};
  }
  const colour = isSelecting ? '#AAAAAA' : palette.accent;
  return {
    right: (
      <Button
        style={[s.h100, s.pr(12), s.udr, s.uac]}
        onPress={() => hasRows && setIsSelecting(true)}
      >
        <IconSvg type="clear_notice" width={14} height={14} newfill={colour} />
        <Text style={[s.ml(2), s.fSize(13), s.color(colour)]}>清除未读</Text>
      </Button>
    ),
    batch: isSelecting
      ? {
          actions: [
            { label: '取消', always: true, run: () => setIsSelecting(false) },
            {
              label: '清除未读',
              emptyMessage: '请至少勾选一条通知',
              send: async rows => {
                await clear(rows);
                setIsSelecting(false);
              },
              done: '清除未读成功',
            },
          ],
        }
      : undefined,
    onFresh: ({ list }) => setHasRows(list.length > 0),
  };
}
