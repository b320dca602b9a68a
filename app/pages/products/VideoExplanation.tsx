import { useState } from 'react';
import { View } from 'react-native';
import type { ExplainingFilm, Explanations } from '../../api/records/products';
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
import { Film } from './explanation/Film';
import { PlayingMark } from './explanation/PlayingMark';
import { keepProductPicture } from './goods/album';

const tabs = {
  term: 'tab',
  options: [
    { key: 'films', name: '讲解视频' },
    { key: 'sheet', name: '一页纸' },
  ],
};

interface ContentsProps {
  films: ExplainingFilm[];
  chosen: number;
  onChoose: (place: number) => void;
}

const Contents = ({ films, chosen, onChoose }: ContentsProps) => (
  <Card title="视频目录">
    {films.map(({ videoUrl, videoName }, place) => {
      const on = place === chosen;
      return (
        <Button
          key={videoUrl}
          aria-current={on}
          onPress={() => onChoose(place)}
          style={[
            s.udr,
            s.uac,
            s.minh(44),
            s.plr(12),
            s.mt(6),
            s.radiusA(8),
            s.bgColor(on ? '#E8F7F6' : palette.panel),
          ]}
        >
          <Text
            style={[
              s.uf1,
              s.fSize(14),
              s.lh(20),
              s.color(on ? palette.accent : palette.ink),
              on && s.fWeight('500'),
            ]}
          >
            {videoName}
          </Text>
          {on && <PlayingMark />}
        </Button>
      );
    })}
  </Card>
);

/** What sells a product: its films, and the sheet that says it all. */
export default function VideoExplanation() {
  const { videoList = [], onePage, productExplanationDescription } = useParams<Explanations>();
  const [tab, setTab] = useState<unknown>('films');
  const [place, setPlace] = useState(0);
  const [muted, setMuted] = useState(true);
  const film = videoList[place];

  function content() {
    if (tab === 'films' && film)
      return (
        <>
          <Film key={place} url={film.videoUrl} muted={muted} onMuted={setMuted} />
          <ScrollView style={s.uf1} contentContainerStyle={s.pb(16)}>
            <Card title={film.videoName}>
              {!!productExplanationDescription && (
                <Text style={[s.fSize(13), s.lh(19), s.color(palette.body)]}>
                  {productExplanationDescription}
                </Text>
              )}
            </Card>
            <Contents films={videoList} chosen={place} onChoose={setPlace} />
          </ScrollView>
        </>
      );
    if (tab === 'sheet' && onePage)
      return (
        <>
          <FullWidthImage url={onePage} />
          <MainButton label="下载图片" onPress={() => keepProductPicture(onePage)} />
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
      <Tabs of={tabs} value={tab} onChange={chosen => setTab(chosen.tab)} />
      {content()}
    </Page>
  );
}
