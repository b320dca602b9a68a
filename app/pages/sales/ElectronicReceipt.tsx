import {
  BottomBar,
  Page,
  Pill,
  AtomicStyles as s,
  saveImageToAlbum,
  toWechat,
  useParams,
  WebContent,
} from '../../ComponentLibrary';
import { wechat } from '../../platform/wechat';

/** What an end user gets in place of paper. */
export default function ElectronicReceipt() {
  const { url = '', title = '电子小票' } = useParams<{ url: string; title: string }>();
  return (
    <Page title={title}>
      <WebContent url={url} />
      <BottomBar>
        <Pill
          plain
          label="分享"
          onPress={() => toWechat(() => wechat.sharePicture(url))}
          style={s.uf1}
        />
        <Pill
          label="下载"
          onPress={() => saveImageToAlbum(url, '读取存储权限，保存价签到本地')}
          style={s.uf1}
        />
      </BottomBar>
    </Page>
  );
}
