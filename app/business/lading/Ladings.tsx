import { View } from 'react-native';
import type { Lading } from '../../api/records/orders';
import { openDocument } from '../../components/openDocument';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Button } from '../../core/controls/Button';
import { Text } from '../../core/controls/Text';
import { HostConfig } from '../../core/HostConfig';
import { palette } from '../../core/palette';
import { ShownError } from '../../core/ShownError';

async function openLading(link: string) {
  const address = `${HostConfig.kdvhost}/orderLadingContract/downContractById.api?contractId=${encodeURIComponent(link)}`;
  if (!(await openDocument(address, '委托授权书.pdf'))) throw new ShownError('委托书下载失败');
}

interface Props {
  lines: Lading[];
  /** Shown instead of the number while a document isn't signed; it may have no number yet. */
  unsigned?: string;
}

/** Links to the powers of attorney (自提委托书) with which these lines are picked up. */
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
            onPress={() => openLading(link)}
          >
            <Text style={[s.fSize(12), s.color(palette.accent)]}>{name}</Text>
          </Button>
        ))}
      </View>
    </View>
  );
}
