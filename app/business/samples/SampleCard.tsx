import { View } from 'react-native';
import type { SampleLine } from '../../api/records/samples';
import { spanOf } from '../../components/dayOf';
import { type Action, Actions } from '../../components/screen/Actions';
import { Card } from '../../components/screen/Card';
import { type Fact, Facts } from '../../components/screen/Facts';
import { Thumbnail } from '../../components/screen/Pictures';
import { Tag } from '../../components/screen/Tag';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Text } from '../../core/controls/Text';
import { HostConfig } from '../../core/HostConfig';
import { palette } from '../../core/palette';
import type { sampleState } from './lines';

interface Props {
  line: SampleLine;
  state: ReturnType<typeof sampleState>;
  tags?: (string | false | undefined)[];
  facts: Fact[];
  actions: Action<SampleLine>[];
}

/** A machine that is, was or should be on display in a store. */
export function SampleCard({ line, state: [name, colour], tags = [], facts, actions }: Props) {
  const { modeName, productId, errMsg, yjCheckPictureHref: picture } = line;
  return (
    <Card title={modeName} right={name} rightColour={colour}>
      <View style={[s.udr, s.uWrap, { gap: 4 }]}>
        {tags.map(tag => !!tag && <Tag key={tag} text={tag} />)}
      </View>
      <View style={[s.udr, { gap: 10 }]}>
        <View style={s.uf1}>
          <Facts small rows={facts} />
        </View>
        <View style={s.mt(4)}>
          <Thumbnail
            urls={[picture || HostConfig.splicingImageUrl({ productId })]}
            index={0}
            size={48}
          />
        </View>
      </View>
      {!!errMsg && (
        <Text
          style={[
            ...[s.mt(8), s.pa(8), s.radiusA(6), s.fSize(12), s.lh(17)],
            ...[s.color(palette.alert), s.bgColor('#FFF1F0')],
          ]}
        >
          {errMsg}
        </Text>
      )}
      <Actions of={actions} row={line} />
    </Card>
  );
}

export const displayPeriod = ({ qvzSyStartDate, qvzSyEndDate }: SampleLine) =>
  spanOf(qvzSyStartDate, qvzSyEndDate) || '-';
