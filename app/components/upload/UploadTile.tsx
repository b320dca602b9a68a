import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Button } from '../../core/controls/Button';
import { Drawing } from '../../core/controls/Drawing';
import { IconSvg } from '../../core/controls/IconSvg';
import { Image } from '../../core/controls/Image';
import { Text } from '../../core/controls/Text';
import { palette } from '../../core/palette';
import { VideoFrame } from '../../platform/VideoFrame';

const box = [s.w(76), s.h(76), s.radiusA(6)];
const tileMargin = [s.mt(8), s.mr(8)];

/** A small icon in the corner, with a larger area for taps. */
const Remove = ({ onPress }: { onPress: () => void }) => (
  <Button
    accessibilityLabel="删除"
    style={[s.upa, s.top(0), s.right(0), s.w(40), s.h(40), s.uae, s.pa(8)]}
    onPress={onPress}
  >
    <IconSvg type="iconguanbi" width={18} height={18} />
  </Button>
);

function Progress({ share }: { share: number }) {
  const percent = Math.floor(share * 100);
  return (
    <View style={[StyleSheet.absoluteFill, s.uac, s.ujc, s.bgColor('rgba(0,0,0,0.5)')]}>
      <Text style={[s.color('#fff'), s.fSize(12), s.fWeight('600')]}>{percent}%</Text>
      <View
        style={[s.w(48), s.h(3), s.mt(6), s.radiusA(2), s.uof, s.bgColor('rgba(255,255,255,.4)')]}
      >
        <View style={[s.h100, s.wRatio(percent), s.bgColor('#fff')]} />
      </View>
    </View>
  );
}

const play = [
  { d: 'M12 1a11 11 0 1 1 0 22a11 11 0 0 1 0-22z', fill: 'rgba(0,0,0,0.55)' },
  { d: 'M9.500 7l8 5l-8 5z', fill: '#fff' },
];

const Play = () => (
  <View style={[StyleSheet.absoluteFill, s.uac, s.ujc]}>
    <Drawing box="0 0 24 24" width={28} height={28} paths={play} />
  </View>
);

interface Props {
  address?: string;
  video?: boolean;
  /** The uploaded share, from 0 to 1. Only set during the upload. */
  share?: number;
  onPress?: () => void;
  onRemove?: () => void;
  /** Shown instead of the picture at `address`. */
  children?: ReactNode;
}

export function UploadTile({ address = '', video, share, onPress, onRemove, children }: Props) {
  const fill = [s.w100, s.h100, s.bgColor(palette.chip)];
  const picture = video ? (
    <VideoFrame address={address} style={fill} />
  ) : (
    <Image source={{ uri: address }} style={fill} />
  );
  return (
    <View style={[s.pt(8), s.pr(8)]}>
      <Button
        accessibilityLabel={video ? '播放视频' : '查看图片'}
        disabled={!onPress}
        style={[box, s.ba(0.5), s.bdColor(palette.line)]}
        onPress={onPress}
      >
        {children ?? picture}
        {video && <Play />}
        {share !== undefined && <Progress share={share} />}
      </Button>
      {onRemove && <Remove onPress={onRemove} />}
    </View>
  );
}

interface AddProps {
  label: string;
  onPress: () => Promise<void>;
  /** Shown instead of the icon and the label. */
  children?: ReactNode;
}

export const AddTile = ({ label, onPress, children }: AddProps) => (
  <Button
    accessibilityLabel={label}
    style={[tileMargin, box, s.bgColor(palette.panel), s.uac, s.ujc]}
    onPress={onPress}
  >
    {children ?? (
      <>
        <IconSvg type="img_upload" width={26} height={26} newfill={palette.muted} />
        <Text style={[s.mt(2), s.fSize(11), s.lh(14), s.color(palette.body)]}>{label}</Text>
      </>
    )}
  </Button>
);

interface SampleProps {
  address: string;
  title?: string;
  onPress?: () => void;
}

/** An example of a good picture. */
export const SampleTile = ({ address, title, onPress }: SampleProps) => (
  <Button accessibilityLabel={title ?? '示例'} style={[tileMargin, box]} onPress={onPress}>
    <Image source={{ uri: address }} style={[s.w100, s.h100]} />
    <View style={[s.upa, s.bottom(0), s.w100, s.h(20), s.ujc, s.bgColor('rgba(0,0,0,0.45)')]}>
      <Text numberOfLines={1} style={[s.fSize(10), s.color('#fff'), s.utxc]}>
        {title}
      </Text>
    </View>
  </Button>
);
