import { use, useRef, useState } from 'react';
import { FlatList, type FlatListInstance, View } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { AtomicStyles as s } from '../AtomicStyles';
import { Button } from '../controls/Button';
import { IconSvg } from '../controls/IconSvg';
import { Text } from '../controls/Text';
import { Mask } from './Mask';
import { open } from './open';
import { ZoomImage } from './ZoomImage';

const { winw } = s;

interface PageButtonProps {
  label: string;
  icon: string;
  side: object;
  onPress: () => void;
}

const PageButton = ({ label, icon, side, onPress }: PageButtonProps) => (
  <Button
    accessibilityLabel={label}
    onPress={onPress}
    style={[s.upa, side, s.top_('45%'), s.w(44), s.h(64), s.uac, s.ujc]}
  >
    <IconSvg type={icon} width={32} height={32} newfill="rgba(255,255,255,.7)" />
  </Button>
);

interface ViewerProps {
  urls: string[];
  start: number;
  onHold?: (url: string) => unknown;
  onClose: () => void;
}

function Viewer({ urls, start, onHold, onClose }: ViewerProps) {
  const [index, setIndex] = useState(start);
  const [zoomed, setZoomed] = useState(false);
  const pages = useRef<FlatListInstance>(null);
  const { top = 0, bottom = 0 } = use(SafeAreaInsetsContext) ?? {};
  const showPage = (newIndex: number) => pages.current?.scrollToIndex({ index: newIndex });

  return (
    <View style={[s.uf1, s.bgColor('#000')]}>
      <FlatList
        ref={pages}
        horizontal
        pagingEnabled
        scrollEnabled={!zoomed}
        showsHorizontalScrollIndicator={false}
        data={urls}
        keyExtractor={(_, itemIndex) => String(itemIndex)}
        initialScrollIndex={start}
        initialNumToRender={1}
        windowSize={3}
        getItemLayout={(_, itemIndex) => ({
          length: winw,
          offset: winw * itemIndex,
          index: itemIndex,
        })}
        scrollEventThrottle={50}
        onScroll={({ nativeEvent }) => setIndex(Math.round(nativeEvent.contentOffset.x / winw))}
        renderItem={({ item }) => (
          <ZoomImage url={item} onTap={onClose} onHold={() => onHold?.(item)} onZoom={setZoomed} />
        )}
      />
      {index > 0 && (
        <PageButton
          label="上一张"
          icon="iconfanye_dan_L"
          side={s.left(0)}
          onPress={() => showPage(index - 1)}
        />
      )}
      {index < urls.length - 1 && (
        <PageButton
          label="下一张"
          icon="iconfanye_dan_R"
          side={s.right(0)}
          onPress={() => showPage(index + 1)}
        />
      )}
      <Text style={[s.upa, s.bottom_(bottom + 32), s.w100, s.utxc, s.fSize(14), s.color('#fff')]}>
        {index + 1} / {urls.length}
        {onHold && '\n长按保存图片'}
      </Text>
      <Button
        accessibilityLabel="关闭"
        onPress={onClose}
        style={[s.upa, s.top_(top + 12), s.right(8), s.w(44), s.h(44), s.uac, s.ujc]}
      >
        <IconSvg type="iconyixiangshangjiaDanchuangguanbi" width={28} height={28} />
      </Button>
    </View>
  );
}

/**
 * Shows pictures on the whole screen. They can be swiped and enlarged, and a tap closes them. `onHold` gets
 * the address of a picture after a long press: `showImages(urls, 0, saveImageToAlbum)`.
 */
export function showImages(
  urls: string[],
  index = 0,
  onHold?: (url: string) => unknown,
): Promise<unknown> {
  if (!urls.length) return Promise.resolve();
  return open(answer => (
    <Mask visible animationType="fade" title="图片" onClose={answer}>
      <Viewer urls={urls} start={index} onHold={onHold} onClose={() => answer()} />
    </Mask>
  ));
}
