import { AtomicStyles as s } from '../../core/AtomicStyles';
import { wechat } from '../../platform/wechat';
import { saveImageToAlbum } from '../album';
import { shareToWechat } from '../shareToWechat';
import { BottomBar } from './BottomBar';
import { Pill } from './Pill';

export const sharePicture = (url: string) => shareToWechat(() => wechat.sharePicture(url));
export const savePriceTag = (url: string) => saveImageToAlbum(url, '读取存储权限，保存价签到本地');

interface Props {
  url: string;
  shareLabel?: string;
}

export const PictureBar = ({ url, shareLabel = '分享' }: Props) => (
  <BottomBar>
    <Pill plain label={shareLabel} onPress={() => sharePicture(url)} style={s.uf1} />
    <Pill label="下载" onPress={() => savePriceTag(url)} style={s.uf1} />
  </BottomBar>
);
