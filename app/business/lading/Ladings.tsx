import { View } from 'react-native';
import type { Lading } from '../../api/records/orders';
import { openDocument } from '../../components/openDocument';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Button } from '../../core/controls/Button';
import { Text } from '../../core/controls/Text';
import { HostConfig } from '../../core/HostConfig';
import { palette } from '../../core/palette';
import { ShownError } from '../../core/ShownError';

async function show(link: string) {
  const address = `${HostConfig.kdvhost}/orderLadingContract/downContractById.api?contractId=${encodeURIComponent(link)}`;
  if (!(await openDocument(address, '委托授权书.pdf'))) throw new ShownError('委托书下载失败');
}

interface Props {
  lines: Lading[];
  /** In place of the number of one that isn't signed yet, which may have none. */
  unsigned?: string;
}

/** The powers of attorney that some lines are picked up with: each opens its document. */
export function Ladings({ lines, unsigned }: Props) {
  const names = new Map<string, string>();
  for (const { link = '', ladingStatus } of lines) {
    const state = `${ladingStatus}`;
    const name = state === '1' ? (unsigned ?? link) : state === '2' ? link : '';
    if (name && !names.has(link)) names.set(link, name);
  }
  if (!names.size) return null;
  return (
    <View style={[s.udr, s.mt(4)]}>
      <Text style={[s.fSize(12), s.lh(32), s.color(palette.muted)]}>自提委托书：</Text>
      <View style={s.uf1}>
        {[...names].map(([link, name]) => (
          <Button
            key={link}
            disabled={!link}
            style={[s.minh(32), s.ujc]}
            onPress={() => show(link)}
          >
            <Text style={[s.fSize(12), s.color(palette.accent)]}>{name}</Text>
          </Button>
        ))}
      </View>
    </View>
  );
}
