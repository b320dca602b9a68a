import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { tabularDigits } from '../../components/screen/figures';
import { Carousel } from '../../components/swiper/Carousel';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Button } from '../../core/controls/Button';
import { IconSvg } from '../../core/controls/IconSvg';
import { Image } from '../../core/controls/Image';
import { Text } from '../../core/controls/Text';
import { useAnswer } from '../../core/frames/useAnswer';
import { useLatest } from '../../core/frames/useLatest';
import { useInFront } from '../../core/inFront';
import { NavigationService } from '../../core/NavigationService';
import { palette } from '../../core/palette';
import { useStoreState } from '../../core/store';
import titleImage from '../../images/home/msgCenter.png';
import { loadMessages, messageKinds, type PanelMessage } from './messages';

/** The time for which each page is shown, in ms. */
const pageTime = 3000;

const Row = ({ message, kind }: { message: PanelMessage; kind: string }) => (
  <Button
    onPress={() => NavigationService.open(message.route, message.params)}
    style={[s.udr, s.uac, s.h(26)]}
  >
    <Text
      style={[
        s.w(28),
        s.radiusA(3),
        s.uof,
        s.utxc,
        s.fSize(10),
        s.lh(15),
        s.color('#fff'),
        s.bgColor(palette.accent),
      ]}
    >
      {kind}
    </Text>
    <Text numberOfLines={1} style={[s.uf1, s.mlr(8), s.fSize(12), s.color(palette.ink)]}>
      {message.title}
    </Text>
    <Text style={[s.fSize(11), s.color('#AAAAAA'), tabularDigits]}>{message.day}</Text>
  </Button>
);

const Note = ({ text, onPress }: { text: string; onPress?: () => unknown }) => (
  <Button disabled={!onPress} onPress={onPress} style={[s.uf1, s.uac, s.ujc]}>
    <Text style={[s.fSize(13), s.color('#777777')]}>{text}</Text>
  </Button>
);

/** Takes up the space of three messages. */
const Placeholder = () => (
  <View aria-label="加载中" style={[s.uf1, s.uja]}>
    {[70, 90, 60].map(width => (
      <View key={width} style={[s.h(12), s.wRatio(width), s.radiusA(3), s.bgColor(palette.chip)]} />
    ))}
  </View>
);

interface PagesProps {
  kind: string;
  pages: PanelMessage[][];
  /** Called after the last page has been shown. */
  onEnd: () => void;
  reload: () => unknown;
}

function Pages({ kind, pages, onEnd, reload }: PagesProps) {
  const [page, setPage] = useState(0);
  const isInFront = useInFront();
  const latestOnEnd = useLatest(onEnd);
  const isAtEnd = isInFront && page >= pages.length - 1;
  useEffect(() => {
    if (!isAtEnd) return;
    const timer = setTimeout(() => latestOnEnd.current(), pageTime);
    return () => clearTimeout(timer);
  }, [isAtEnd, latestOnEnd]);
  if (!pages.length) return <Note text={`暂无最新${kind}！`} onPress={reload} />;
  return (
    <Carousel vertical autoplay autoplayInterval={pageTime} afterChange={setPage} style={s.uf1}>
      {pages.map((messages, index) => (
        <View key={index}>
          {messages.map((message, row) => (
            <Row key={row} message={message} kind={kind} />
          ))}
        </View>
      ))}
    </Carousel>
  );
}

/** The newest messages, one kind after the other. */
export function MessageCenter() {
  // Messages aren't loaded whenever the page is shown, so each login has to load them.
  const token = useStoreState(({ userModel }) => userModel.ssoLoginToken);
  const { value, failure, reload } = useAnswer(token, loadMessages);
  const [kindIndex, setKindIndex] = useState(0);
  const currentKind = messageKinds[kindIndex] ?? messageKinds[0];

  return (
    <View style={[s.mlr(10), s.mt(12), s.radiusA(10), s.uof, s.bgColor('#fff')]}>
      <LinearGradient
        colors={['#FEE3E3', '#FFFFFF']}
        style={[s.upa, s.left(0), s.right(0), s.top(0), s.h(48)]}
      />
      <View style={[s.udr, s.uac, s.h(42), s.pl(12)]}>
        <Image source={titleImage} accessibilityLabel="消息中心" style={[s.w(58), s.h(14)]} />
        <View style={[s.w_(1), s.h(12), s.ml(10), s.mr(2), s.bgColor('#E5D5D5')]} />
        <View accessibilityRole="tablist" style={[s.udr, s.uf1]}>
          {messageKinds.map((kind, index) => {
            const isChosen = index === kindIndex;
            return (
              <Button
                key={kind.name}
                role="tab"
                aria-selected={isChosen}
                onPress={() => setKindIndex(index)}
                style={[s.h(42), s.plr(8), s.ujc]}
              >
                <Text
                  style={[
                    s.fSize(13),
                    s.color(isChosen ? palette.accent : '#777777'),
                    s.fWeight(isChosen ? '500' : '400'),
                  ]}
                >
                  {kind.name}
                </Text>
              </Button>
            );
          })}
        </View>
        <Button
          onPress={() => NavigationService.navigate(currentKind.listPage)}
          style={[s.udr, s.uac, s.h(42), s.pl(8), s.pr(10)]}
        >
          <Text style={[s.fSize(12), s.color('#AAAAAA')]}>查看更多</Text>
          <IconSvg type="index_jiantou" width={12} height={12} />
        </Button>
      </View>
      <View style={[s.h(86), s.plr(12), s.pb(8)]}>
        {!token && <Note text="请登录查看消息！" />}
        {failure && <Note text="消息加载失败，点击重试" onPress={reload} />}
        {token && !value && !failure && <Placeholder />}
        {value && (
          <Pages
            key={currentKind.name}
            kind={currentKind.name}
            pages={value[kindIndex] ?? []}
            onEnd={() => setKindIndex((kindIndex + 1) % messageKinds.length)}
            reload={reload}
          />
        )}
      </View>
    </View>
  );
}
