import { View } from 'react-native';
import { Tag } from '../../components/screen/Tag';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Text } from '../../core/controls/Text';
import { isIOS } from '../../core/PlatformFlags';
import { palette } from '../../core/palette';
import { DialogBox } from '../../core/popups/DialogBox';
import { Mask } from '../../core/popups/Mask';
import { links } from '../../platform/links';

interface Props {
  version?: string;
  address?: string;
  onClose: () => void;
}

const lineText = [s.fSize(14), s.lh(22), s.color(palette.body)];

/** Tells the user that the store has a newer version of the app. */
export const NewVersion = ({ version, address = '', onClose }: Props) => (
  <Mask visible usepopup animationType="fade" title="发现新版本" onClose={onClose}>
    <DialogBox
      actions={[
        // iPhone apps can't exit by themselves, and the store may not offer the new version to
        // everybody yet.
        isIOS ? { label: '稍后', onPress: onClose } : { label: '退出应用', onPress: links.exitApp },
        { label: '现在升级', onPress: () => links.open(address), main: true },
      ]}
    >
      <View style={s.pa(24)}>
        <View style={[s.udr, s.uac, s.mb(12), { gap: 6 }]}>
          <Text style={[s.fSize(18), s.fWeight('600'), s.color(palette.ink)]}>发现新版本</Text>
          <Tag filled colour={palette.waiting} text="NEW" />
        </View>
        <Text style={lineText}>检测到当前版本过低，请升级到最新版本</Text>
        <Text style={[lineText, s.mt(8), s.color(palette.ink)]}>更棒体验就在V{version}：</Text>
        <Text style={lineText}>1.修复已知问题，优化用户体验；</Text>
        <Text style={lineText}>2.优化部分页面的UI设计。</Text>
      </View>
    </DialogBox>
  </Mask>
);
