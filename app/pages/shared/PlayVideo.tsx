import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  allow,
  Button,
  FocusAwareStatusBar,
  IconSvg,
  NavigationService,
  Text,
  useParams,
} from '../../ComponentLibrary';
import { saveToAlbum } from '../../components/album';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { isAndroid } from '../../core/PlatformFlags';
import { useStoreState } from '../../core/store';
import { BareWebView } from '../../platform/WebView';
import { videoPage } from './videoPage';

const albumTexts = { extension: 'mp4', success: '视频下载成功!', failure: '视频下载失败!' };

function Download({ url }: { url: string }) {
  const [showText, setShowText] = useState(false);
  const isRunning = useRef(false);

  async function download() {
    if (isRunning.current) return;
    isRunning.current = true;
    if (await allow('PHOTO_LIBRARY')) {
      setShowText(true);
      await saveToAlbum(url, albumTexts);
      setShowText(false);
    }
    isRunning.current = false;
  }

  return (
    <Button
      style={[s.upa, s.left(0), s.right(0), s.bottom(42), s.h(40), s.ujc, s.plr(40)]}
      // The promise isn't returned, so the button doesn't look busy: its text shows how long it takes.
      onPress={() => void download()}
    >
      <Text style={[s.fSize(14), s.fWeight('500'), s.color('#fff'), s.utxc]}>
        {showText ? '下载中~，请1~2分钟后在相册中查看' : '下载视频'}
      </Text>
    </Button>
  );
}

export default function PlayVideo() {
  const { url = '' } = useParams<'PlayVideo'>();
  const { iosheight, androidheight } = useStoreState(state => state.userModel);
  const belowStatusBar = s.pt_(iosheight + androidheight);
  return (
    <View style={[s.uf1, s.bgColor('#000')]}>
      <FocusAwareStatusBar barStyle="light-content" translucent backgroundColor="transparent" />
      <BareWebView
        source={{ html: videoPage(url) }}
        style={[s.uf1, s.bgColor('#000')]}
        scalesPageToFit
        allowsInlineMediaPlayback
        mediaPlaybackRequiresUserAction={false}
      />
      <View style={[StyleSheet.absoluteFill, belowStatusBar]} pointerEvents="box-none">
        <Button
          accessibilityLabel="返回"
          style={[s.w(40), s.h(40), s.mt(2), s.ml(10), s.uac, s.ujc]}
          onPress={NavigationService.goBack}
        >
          <View style={[s.w(28), s.h(28), s.radiusA(6), s.uac, s.ujc, s.bgColor('rgba(0,0,0,.4)')]}>
            <IconSvg type="new_go_back_no_background_icon_white" width={16} height={16} />
          </View>
        </Button>
      </View>
      {isAndroid && <Download url={url} />}
    </View>
  );
}
