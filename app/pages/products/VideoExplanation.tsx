/*
 * Explains a product in two tabs, both fed by the route params. The first plays one video above a
 * list of them all: choosing an entry sets the shared index, from which the player, the card's
 * title and the highlighted entry follow. The second shows a single picture with a button that
 * saves it. A tab without data falls through to the empty state.
 */
import { useState } from 'react';
import { View } from 'react-native';
import type { Explanations, ExplanationVideo } from '../../api/records/products';
import {
  Button,
  Card,
  EmptyData,
  FullWidthImage,
  MainButton,
  Page,
  palette,
  ScrollView,
  AtomicStyles as s,
  Tabs,
  Text,
  useParams,
} from '../../ComponentLibrary';
import { ExplanationPlayer } from './explanation/ExplanationPlayer';
import { PlayingMark } from './explanation/PlayingMark';
import { saveProductPicture } from './goods/saveProductPicture';

/**
 * The term names the property in which the tab bar hands back the chosen key, hence terms.tab
 * below.
 */
const tabs = {
  term: 'tab',
  options: [
    { key: 'films', name: '讲解视频' },
    { key: 'sheet', name: '一页纸' },
  ],
};

interface ContentsProps {
  videos: ExplanationVideo[];
  selectedIndex: number;
  onChoose: (index: number) => void;
}

/**
 * Holds no state: an entry reports its position, and the page passes it back as selectedIndex.
 */
const Contents = ({ videos, selectedIndex, onChoose }: ContentsProps) => (
  <Card title="视频目录">
    {videos.map(({ videoUrl, videoName }, index) => {
      const isSelected = index === selectedIndex;
      return (
        <Button
          key={videoUrl}
          aria-current={isSelected}
          onPress={() => onChoose(index)}
          style={[
            s.udr,
            s.uac,
            s.minh(44),
            s.plr(12),
            s.mt(6),
            s.radiusA(8),
            s.bgColor(isSelected ? '#E8F7F6' : palette.panel),
          ]}
        >
          <Text
            style={[
              s.uf1,
              s.fSize(14),
              s.lh(20),
              s.color(isSelected ? palette.accent : palette.ink),
              isSelected && s.fWeight('500'),
            ]}
          >
            {videoName}
          </Text>
          {isSelected && <PlayingMark />}
        </Button>
      );
    })}
  </Card>
);

/** Videos that explain a product, and a picture with its selling points. */
export default function VideoExplanation() {
  // A missing list becomes an empty one, so the lookup by index below gives undefined instead of
  // throwing.
  const { videoList = [], onePage, productExplanationDescription } = useParams<Explanations>();
  const [tab, setTab] = useState<unknown>('films');
  const [index, setIndex] = useState(0);
  // Kept here and not in the player, which is remounted for each video by its key: the user's
  // choice of sound carries over to the next one.
  const [muted, setMuted] = useState(true);
  const video = videoList[index];

  // Each case tests the tab together with its data, so that both share the empty state at the end.
  function content() {
    if (tab === 'films' && video)
      return (
        <>
          <ExplanationPlayer key={index} url={video.videoUrl} muted={muted} onMuted={setMuted} />
          <ScrollView style={s.uf1} contentContainerStyle={s.pb(16)}>
            <Card title={video.videoName}>
              {!!productExplanationDescription && (
                <Text style={[s.fSize(13), s.lh(19), s.color(palette.body)]}>
                  {productExplanationDescription}
                </Text>
              )}
            </Card>
            <Contents videos={videoList} selectedIndex={index} onChoose={setIndex} />
          </ScrollView>
        </>
      );
    if (tab === 'sheet' && onePage)
      return (
        <>
          <FullWidthImage url={onePage} />
          <MainButton label="下载图片" onPress={() => saveProductPicture(onePage)} />
        </>
      );
    return (
      <View style={s.uf1}>
        <EmptyData type="暂无数据" title="暂无数据" style={[s.w100, s.h100]} />
      </View>
    );
  }
  return (
    <Page title="商品讲解">
      <Tabs of={tabs} value={tab} onChange={terms => setTab(terms.tab)} />
      {content()}
    </Page>
  );
}
