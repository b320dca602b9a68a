import { memo, useReducer, useState } from 'react';
import { View } from 'react-native';
import {
  aligned,
  Button,
  Carousel,
  IconSvg,
  Image,
  PageVideo,
  AtomicStyles as s,
  showImages,
  Text,
} from '../../../ComponentLibrary';
import { VideoFrame } from '../../../platform/VideoFrame';
import { keepProductPicture } from './album';
import { clock } from './clock';

/** As wide as the page, and square. */
const whole = [s.w100, s.h(375)];
const pill = [s.h(26), s.plr(10), s.radiusA(13), s.udr, s.uac, s.bgColor('rgba(0,0,0,.45)')];
const white = [s.fSize(12), s.lh(16), s.color('#fff'), aligned];

/** Where the product's video stands; the small player goes on from there. */
export interface Playing {
  position: number;
  length: number;
  muted: boolean;
}

interface VideoProps {
  address: string;
  /** Written as it plays. */
  playing: Playing;
  /** The video is in view. */
  active: boolean;
  /** Stands in until its own first picture has come. */
  before?: string;
}

const Still = ({ uri }: { uri: string }) => (
  <Image source={{ uri }} resizeMode="contain" style={[s.upa, whole]} />
);

function Video({ address, playing, active, before }: VideoProps) {
  const [phase, setPhase] = useState<'still' | 'starting' | 'shown'>('still');
  const on = phase !== 'still';
  // The page around it is not drawn twice a second.
  const [, redraw] = useReducer((draws: number) => draws + 1, 0);
  const { position, length, muted } = playing;
  const onPlaying = (changes: Partial<Playing>) => {
    Object.assign(playing, changes);
    redraw();
  };
  return (
    <View style={[whole, s.bgColor(phase === 'shown' ? '#000' : '#fff')]}>
      {phase !== 'shown' && (
        <>
          {before && <Still uri={before} />}
          <VideoFrame address={address} style={[s.upa, whole]} />
        </>
      )}
      {on && (
        <PageVideo
          address={address}
          from={position}
          playing={active}
          muted={muted}
          onTime={(now, all) => {
            if (now > position) setPhase('shown');
            onPlaying({ position: now, length: all });
          }}
          onEnd={() => {
            onPlaying({ position: 0 });
            setPhase('still');
          }}
          style={[s.upa, whole]}
        />
      )}
      <Button
        accessibilityLabel={on ? '暂停视频' : '播放视频'}
        onPress={() => setPhase(on ? 'still' : 'starting')}
        style={[s.upa, s.top(0), s.left(0), whole, s.uac, s.ujc]}
      >
        {!on && <IconSvg type="sslc_start" width={56} height={56} newfill="#fff" />}
      </Button>
      {on && (
        <View style={[s.upa, s.left(12), s.bottom(12), s.udr, { gap: 8 }]}>
          <View style={pill}>
            <Text style={white}>
              {clock(position)}/{clock(length)}
            </Text>
          </View>
          <Button onPress={() => onPlaying({ muted: !muted })} style={pill}>
            <Text style={white}>{muted ? '打开声音' : '静音'}</Text>
          </Button>
        </View>
      )}
    </View>
  );
}

interface PictureProps {
  uri: string;
  /** Stands in until the picture has come. */
  before?: string;
}

function Picture({ uri, before }: PictureProps) {
  const [arrived, setArrived] = useState('');
  return (
    <>
      {before && before !== uri && arrived !== uri && <Still uri={before} />}
      <Image
        key={uri}
        source={{ uri }}
        resizeMode="contain"
        onLoad={() => setArrived(uri)}
        style={whole}
      />
    </>
  );
}

interface Props {
  /** What the list has shown of it. */
  seen?: string;
  pictures: string[];
  video?: string;
  playing: Playing;
  /** The page still shows its beginning. */
  inView: boolean;
}

/** The product's video and pictures, one at a time over the page's whole width. */
export const Gallery = memo(function Gallery({ seen, video, playing, inView, ...props }: Props) {
  const [page, setPage] = useState(0);
  const pictures = props.pictures.length || !seen ? props.pictures : [seen];
  const count = pictures.length + (video ? 1 : 0);
  return (
    <View style={[whole, s.bgColor('#fff')]}>
      <Carousel afterChange={setPage} style={whole}>
        {video && (
          <Video
            key="video"
            address={video}
            playing={playing}
            active={inView && page === 0}
            before={seen}
          />
        )}
        {pictures.map((uri, at) => (
          <Button
            key={at}
            accessibilityLabel="查看大图"
            onPress={() => void showImages(pictures, at, keepProductPicture)}
            style={whole}
          >
            <Picture uri={uri} before={at ? undefined : seen} />
          </Button>
        ))}
      </Carousel>
      {count > 1 && (
        <View style={[pill, s.upa, s.right(12), s.bottom(12)]}>
          <Text style={white}>
            {page + 1}/{count}
          </Text>
        </View>
      )}
    </View>
  );
});
