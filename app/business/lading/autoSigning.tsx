import { View } from 'react-native';
import { MainApiClient as api, ask } from '../../api';
import { saveImageToAlbum } from '../../components/album';
import { copyText } from '../../components/screen/copyText';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Button } from '../../core/controls/Button';
import { Image } from '../../core/controls/Image';
import { Text } from '../../core/controls/Text';
import { HostConfig } from '../../core/HostConfig';
import { outcome } from '../../core/outcome';
import { palette } from '../../core/palette';
import { DialogBox } from '../../core/popups/DialogBox';
import { Mask } from '../../core/popups/Mask';
import { open } from '../../core/popups/open';
import { remotePicture } from '../../core/remotePicture';

const offerText =
  '本次为您首次签署电子版自提委托书，尚未授权上上签系统自动签章电子版委托书模板，上上签将发送签署短信，请您查阅短信进行签署。为提升签署效率，建议您点击【去授权】进行自动签章授权，授权后再发起电子版自提委托书签署将由系统调用上上签进行自动签章。';

/** Resolves with true if the dealer wants automatic signing. The dialog stays until the answer was sent. */
const askForDecision = (contractId: unknown) =>
  open<boolean>(answer => {
    const decide = (pickType: '0' | '1') => async () => {
      const fields = { contractId: `${contractId}`, pickType };
      await outcome(
        () =>
          ask(api.orderLadingContract_backCheckproxysignnd_POST, fields, {
            ok: [0],
            otherwise: '授权失败',
          }),
        '提交结果未知，请重新选择',
      );
      answer(pickType === '1');
    };
    return (
      <Mask visible usepopup animationType="fade" title="自动签章授权" onClose={answer}>
        <DialogBox
          title="自动签章授权"
          // iPhones have no back key with which to leave if the answer can't be sent.
          onClose={answer}
          actions={[
            { label: '不授权签署', onPress: decide('0') },
            { label: '去授权', onPress: decide('1'), main: true },
          ]}
        >
          {offerText}
        </DialogBox>
      </Mask>
    );
  });

const qrCode = remotePicture('lading');

/** Shows the link to the signing service, where the dealer authorises automatic signing. */
const showAuthorisationLink = () =>
  open(answer => {
    async function save() {
      if (await saveImageToAlbum(qrCode.uri, '读取相册权限，保存二维码到本地')) answer();
    }
    async function copy() {
      await copyText(HostConfig.ladingLink, '复制成功');
      answer();
    }
    return (
      <Mask visible usepopup animationType="fade" title="担保合同授权" onClose={answer}>
        <DialogBox
          title="担保合同授权"
          onClose={answer}
          actions={[{ label: '复制链接', onPress: copy, main: true }]}
        >
          <View style={[s.uac, s.plr(24), s.pb(16)]}>
            <Text style={[s.fSize(13), s.lh(20), s.color(palette.muted), s.utxc]}>
              保存二维码或复制链接，分享给采集对象以完成档案采集
            </Text>
            <Image source={qrCode} style={[s.w(130), s.h(130), s.mt(16)]} />
            <Button onPress={save} style={[s.h(40), s.plr(12), s.ujc]}>
              <Text style={[s.fSize(14), s.color(palette.accent)]}>保存二维码到本地</Text>
            </Button>
          </View>
        </DialogBox>
      </Mask>
    );
  });

/** Offers the dealer to have documents signed automatically from now on. */
export async function offerAutoSigning(contractId: unknown) {
  if (await askForDecision(contractId)) await showAuthorisationLink();
}
