import { useState } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { raw, terminal } from '../../api';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Button } from '../../core/controls/Button';
import { IconSvg } from '../../core/controls/IconSvg';
import { Image } from '../../core/controls/Image';
import { Text } from '../../core/controls/Text';
import { TextInput } from '../../core/controls/TextInput';
import { Toast } from '../../core/kit';
import { whileBusy } from '../../core/kit/whileBusy';
import { palette } from '../../core/palette';
import { Mask } from '../../core/popups/Mask';
import { open } from '../../core/popups/open';
import { remotePicture } from '../../core/remotePicture';
import { ShownError } from '../../core/ShownError';
import { settings } from '../../core/settings';
import { type RecognizedAddress, toRecognizedAddress } from './recognizedAddress';
import { useClipboardOffer } from './useClipboardOffer';

/** A shorter text can't contain a name, a phone number and an address. */
const minLength = 10;

const example =
  '示例：张三，139********，山东省青岛市崂山区云岭路18号。请粘贴或输入文本，点击“识别”自动识别联系人、联系方式和地址';

const showExample = () =>
  open(answer => (
    <Mask visible usepopup maskClosable title="智能地址识别演示" onClose={() => answer()}>
      <Button accessibilityLabel="关闭演示" onPress={() => answer()}>
        <Image source={remotePicture('smart-address')} style={[s.w(302), s.h(301)]} />
      </Button>
    </Mask>
  ));

interface Props {
  callBack?: (address: RecognizedAddress) => void;
  /** For forms that show by themselves that an address is being recognised. */
  setAddressLoading?: (loading: boolean) => void;
  style?: StyleProp<ViewStyle>;
}

/** Splits a pasted text into a name, a phone number and an address. */
export function RecognitionAddress({ callBack, setAddressLoading, style }: Props) {
  const [text, setText] = useState('');
  useClipboardOffer(setText);

  async function recognise() {
    const keyword = text.trim();
    setText(keyword);
    if (keyword.length < minLength) return;
    setAddressLoading?.(true);
    const fields = { sceneCode: settings.addressScene, data: { keyword } };
    // Otherwise the answer would replace what is typed meanwhile.
    const answer = await whileBusy(terminal('addressRecognition', fields, raw)).finally(() =>
      setAddressLoading?.(false),
    );
    const address = Number(answer.code) === 0 && toRecognizedAddress(answer.data ?? {});
    if (!address) throw new ShownError('格式错误，请参照示例填写');
    callBack?.(address);
    Toast.success('识别成功，请核对信息');
  }

  return (
    <View style={style}>
      <View style={[s.udr, s.uac, s.ujb, s.minh(40)]}>
        <Text style={[s.fSize(15), s.fWeight('600'), s.color(palette.ink)]}>智能地址识别</Text>
        <Button onPress={() => void showExample()} style={[s.udr, s.uac, s.minh(40)]}>
          <Text style={[s.fSize(12), s.color(palette.muted)]}>如何使用智能填写？查看演示</Text>
          <IconSvg type="iconjinru" width={12} height={12} />
        </Button>
      </View>
      <View style={[s.pa(12), s.radiusA(8), s.bgColor(palette.panel)]}>
        <TextInput
          multiline
          accessibilityLabel="智能地址识别"
          value={text}
          onChangeText={setText}
          placeholder={example}
          placeholderTextColor="#AAA"
          style={[s.h(80), s.pa(0), s.fSize(14), s.lh(20), s.utxvt]}
        />
        <View style={[s.udr, s.uac, s.uje, s.mt(8)]}>
          {!!text && (
            <Button onPress={() => setText('')} style={[s.h(40), s.plr(16), s.ujc]}>
              <Text style={[s.fSize(13), s.color(palette.body)]}>清空</Text>
            </Button>
          )}
          <Button
            onPress={recognise}
            style={[
              s.h(32),
              s.plr(20),
              s.radiusA(16),
              s.ujc,
              s.bgColor(palette.accent),
              text.length < minLength && s.opacity(0.4),
            ]}
          >
            <Text style={[s.fSize(13), s.color('#fff')]}>识别</Text>
          </Button>
        </View>
      </View>
    </View>
  );
}
