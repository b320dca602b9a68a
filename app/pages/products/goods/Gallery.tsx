/*
 * Shows a product's video and pictures in one carousel, with the video first. The playback object
 * belongs to the caller: the video changes it in place and redraws only itself, so a player
 * elsewhere can go on from the same position. While something loads, the preview fills its place,
 * under the first picture as well as under the video.
 */
import { memo, useReducer, useState } from 'react';
import { View } from 'react-native';
import {
  Button,
  Carousel,
  IconSvg,
  Image,
  PageVideo,
  AtomicStyles as s,
  showImages,
  Text,
  tabularDigits,
} from '../../../ComponentLibrary';
import { VideoFrame } from '../../../platform/VideoFrame';
import { saveProductPicture } from './saveProductPicture';
import { videoTime } from './videoTime';

/** As wide as the page, and square. */
const fullWidthSquare = [s.w100, s.h(375)];
const pillStyle = [s.h(26), s.plr(10), s.radiusA(13), s.udr, s.uac, s.bgColor('rgba(0,0,0,.45)')];
const whiteText = [s.fSize(12), s.lh(16), s.color('#fff'), tabularDigits];

/** State of the product's video, from which the mini player continues. */
export interface Playback {
  position: number;
  length: number;
  muted: boolean;
}

interface VideoProps {
  url: string;
  /** Updated while the video plays. */
  playback: Playback;
  /**
   * False pauses the player but keeps it mounted, so it goes on when the video is in view again.
   */
  visible: boolean;
  /** Picture that is shown until the video's first frame is loaded. */
  placeholder?: string;
}

/**
 * Lies outside the layout, so the picture or video drawn after it takes the same place instead of
 * moving down.
 */
const Placeholder = ({ uri }: { uri: string }) => (
  <Image source={{ uri }} resizeMode="contain" style={[s.upa, fullWidthSquare]} />
);

function Video({ url, playback, visible, placeholder }: VideoProps) {
  // A press leads from 'still' to 'starting', the first progress to 'shown', and another press or
  // the end back to 'still'. While starting, the player is already mounted but the placeholder
  // stays, so the user doesn't look at an empty frame.
  const [phase, setPhase] = useState<'still' | 'starting' | 'shown'>('still');
  const isPlaying = phase !== 'still';
  // Redraws only the video when its position changes, not the whole page.
  const [, redraw] = useReducer((draws: number) => draws + 1, 0);
  const { position, length, muted } = playback;
  const updatePlayback = (changes: Partial<Playback>) => {
    // React can't see a change inside the object, so the redraw must follow it. Replacing the
    // object instead would cut the link with the caller.
    Object.assign(playback, changes);
    redraw();
  };
  return (
    <View style={[fullWidthSquare, s.bgColor(phase === 'shown' ? '#000' : '#fff')]}>
      {phase !== 'shown' && (
        <>
          {placeholder && <Placeholder uri={placeholder} />}
          <VideoFrame address={url} style={[s.upa, fullWidthSquare]} />
        </>
      )}
      {isPlaying && (
        <PageVideo
          address={url}
          from={position}
          playing={visible}
          muted={muted}
          onTime={(time, duration) => {
            // A report of the starting time doesn't prove that the picture moves. When playback
            // resumes at 12, a report of 12 keeps the placeholder and 12.25 removes it.
            if (time > position) setPhase('shown');
            updatePlayback({ position: time, length: duration });
          }}
          onEnd={() => {
            // After the end the next press starts from the beginning. A press that stops the video
            // leaves the position alone, so playing continues there.
            updatePlayback({ position: 0 });
            setPhase('still');
          }}
          style={[s.upa, fullWidthSquare]}
        />
      )}
      <Button
        accessibilityLabel={isPlaying ? '暂停视频' : '播放视频'}
        onPress={() => setPhase(isPlaying ? 'still' : 'starting')}
        style={[s.upa, s.top(0), s.left(0), fullWidthSquare, s.uac, s.ujc]}
      >
        {!isPlaying && <IconSvg type="sslc_start" width={56} height={56} newfill="#fff" />}
      </Button>
      {isPlaying && (
        <View style={[s.upa, s.left(12), s.bottom(12), s.udr, { gap: 8 }]}>
          <View style={pillStyle}>
            <Text style={whiteText}>
              {videoTime(position)}/{videoTime(length)}
            </Text>
          </View>
          <Button onPress={() => updatePlayback({ muted: !muted })} style={pillStyle}>
            <Text style={whiteText}>{muted ? '打开声音' : '静音'}</Text>
          </Button>
        </View>
      )}
    </View>
  );
}

interface PictureProps {
  uri: string;
  /** Picture that is shown until this one is loaded. */
  placeholder?: string;
}

function Picture({ uri, placeholder }: PictureProps) {
  // Holds an address rather than a yes or no, so a new picture counts as not loaded at once,
  // without a reset.
  const [loadedUri, setLoadedUri] = useState('');
  return (
    <>
      {placeholder && placeholder !== uri && loadedUri !== uri && <Placeholder uri={placeholder} />}
      <Image
        key={uri}
        source={{ uri }}
        resizeMode="contain"
        onLoad={() => setLoadedUri(uri)}
        style={fullWidthSquare}
      />
    </>
  );
}

interface Props {
  /** The picture from a list, shown until the others are loaded. */
  preview?: string;
  /**
   * Large pictures. The list is empty until they are known, and the preview then stands in for
   * them.
   */
  pictures: string[];
  video?: string;
  playback: Playback;
  /** False while the mini player is shown. */
  inView: boolean;
}

/** Carousel with the product's video and pictures. */
export const Gallery = memo(function Gallery({
  preview,
  video,
  playback,
  inView,
  ...props
}: Props) {
  // Counts the carousel's pages, video included. The video plays only on page 0, so it must remain
  // the first child.
  const [page, setPage] = useState(0);
  // With the preview 'small' and no pictures this gives ['small'], which is also what a tap
  // enlarges. Without a preview the list stays empty.
  const pictures = props.pictures.length || !preview ? props.pictures : [preview];
  // One video and four pictures make 5, so the counter starts at 1/5. The index handed to
  // showImages counts pictures only. A single page gets no counter.
  const count = pictures.length + (video ? 1 : 0);
  return (
    <View style={[fullWidthSquare, s.bgColor('#fff')]}>
      <Carousel afterChange={setPage} style={fullWidthSquare}>
        {video && (
          <Video
            key="video"
            url={video}
            playback={playback}
            visible={inView && page === 0}
            placeholder={preview}
          />
        )}
        {pictures.map((uri, index) => (
          <Button
            key={index}
            accessibilityLabel="查看大图"
            onPress={() => void showImages(pictures, index, saveProductPicture)}
            style={fullWidthSquare}
          >
            <Picture uri={uri} placeholder={index ? undefined : preview} />
          </Button>
        ))}
      </Carousel>
      {count > 1 && (
        <View style={[pillStyle, s.upa, s.right(12), s.bottom(12)]}>
          <Text style={whiteText}>
            {page + 1}/{count}
          </Text>
        </View>
      )}
    </View>
  );
});
