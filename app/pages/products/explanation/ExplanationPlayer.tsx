/*
 * Plays one video with its own controls on top. The player reports time and duration, which fill
 * the state, and the state decides what lies over the picture: nothing while the length is 0, a
 * large play button while paused, or the control bar while playing. Only the sound setting belongs
 * to the parent, which is told of a tap and passes the new value back.
 */
import { StyleSheet, View } from 'react-native';
import {
  Button,
  IconSvg,
  NavigationService,
  PageVideo,
  AtomicStyles as s,
  Text,
  tabularDigits,
} from '../../../ComponentLibrary';
import { useLatestState } from '../../../core/frames/useLatestState';
import { videoTime } from '../goods/videoTime';

const whiteText = [s.fSize(12), s.lh(16), s.color('#fff'), tabularDigits];

interface ControlProps {
  label: string;
  icon: string;
  onPress: () => void;
}

/**
 * Only the icon is drawn, so the label is the button's sole text for screen readers.
 */
const Control = ({ label, icon, onPress }: ControlProps) => (
  <Button accessibilityLabel={label} onPress={onPress} style={[s.w(40), s.h(40), s.uac, s.ujc]}>
    <IconSvg type={icon} width={20} height={20} />
  </Button>
);

/** Bar for the part of the video that was played. */
const Progress = ({ share }: { share: number }) => (
  <View style={[s.uf1, s.h(2), s.mlr(10), s.udr, s.uac, s.bgColor('rgba(255,255,255,.4)')]}>
    <View style={[s.h100, s.wRatio(share * 100), s.bgColor('#fff')]} />
    <View style={[s.w(10), s.h(10), s.ml(-5), s.radiusA(5), s.bgColor('#fff')]} />
  </View>
);

interface Props {
  url: string;
  muted: boolean;
  /**
   * Receives the wanted value, not the present one: a tap while muted is true calls
   * onMuted(false). The icon changes when the parent passes the new value.
   */
  onMuted: (muted: boolean) => void;
}

/** Video that starts by itself, and returns to its first frame at the end. */
export function ExplanationPlayer({ url, muted, onMuted }: Props) {
  // The length stays 0 until the first time report. Both overlays check it, which also keeps
  // position / length from dividing by zero.
  const { state, change } = useLatestState({ playerKey: 1, playing: true, position: 0, length: 0 });
  // A new key makes React mount a fresh player, which brings back the first frame. When a 90
  // second video ends, the key goes from 1 to 2 and the position to 0, but the length stays 90, so
  // the play button shows the duration at once.
  const { playerKey, playing, position, length } = state;
  return (
    <View style={[s.h(210), s.bgColor('#000')]}>
      <PageVideo
        key={playerKey}
        address={url}
        playing={playing}
        muted={muted}
        onTime={(time, duration) => change({ position: time, length: duration })}
        onEnd={() => change({ playerKey: playerKey + 1, playing: false, position: 0 })}
        style={StyleSheet.absoluteFill}
      />
      {length > 0 && !playing && (
        <Button
          accessibilityLabel="播放"
          onPress={() => change({ playing: true })}
          style={[StyleSheet.absoluteFill, s.uac, s.ujc, s.bgColor('rgba(0,0,0,.25)')]}
        >
          <IconSvg type="sslc_start" width={56} height={56} newfill="#fff" />
          <Text style={whiteText}>{videoTime(length)}</Text>
        </Button>
      )}
      {length > 0 && playing && (
        <View
          style={[
            s.upa,
            s.left(0),
            s.right(0),
            s.bottom(0),
            s.udr,
            s.uac,
            s.bgColor('rgba(0,0,0,.4)'),
          ]}
        >
          <Control label="暂停" icon="video_pause" onPress={() => change({ playing: false })} />
          <Text style={whiteText}>{videoTime(position)}</Text>
          <Progress share={position / length} />
          <Text style={whiteText}>{videoTime(length)}</Text>
          <Control
            label={muted ? '打开声音' : '静音'}
            icon={muted ? 'video_muted' : 'video_sound'}
            onPress={() => onMuted(!muted)}
          />
          <Control
            label="全屏播放"
            icon="video_full"
            onPress={() => {
              // Pauses before the full-screen page opens, or this player could go on beneath it.
              // Only the address is handed over, not the position.
              change({ playing: false });
              NavigationService.navigate('PlayVideo', { url });
            }}
          />
        </View>
      )}
    </View>
  );
}
