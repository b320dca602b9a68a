/*
 * Tries functions that need a real device, such as the camera, the album and the clipboard, and
 * the controls for signing and scanning. A table of functions is turned into buttons, and the
 * outcome of the last one pressed is printed below them. The signature is driven through a ref,
 * because clearing and exporting are commands and not props.
 */
import { useRef, useState } from 'react';
import { View } from 'react-native';
import {
  allow,
  Button,
  NavigationService,
  openDocument,
  palette,
  ScanQRCode,
  SignatureCapture,
  type SignatureRef,
  AtomicStyles as s,
  saveImageToAlbum,
  scan,
  Text,
} from '../../../ComponentLibrary';
import { HostConfig } from '../../../core/HostConfig';
import { WatermarkView } from '../../../library';
import { clipboard } from '../../../platform/clipboard';
import { Section } from './Section';

/**
 * Worked out once when the module loads and shared by saving and opening, so both act on the same
 * picture.
 */
const picture = HostConfig.splicingImageUrl({ productId: 30001 });

/**
 * Each key is the button's label, its React key and the prefix of its result. The values are
 * functions, so no permission is asked for and no page opens before a press.
 */
const actions = {
  'scan()': () => scan(),
  'scan({ isRetail })': () => scan({ isRetail: true }),
  "allow('CAMERA')": () => allow('CAMERA', '读取相机权限，用于拍摄照片'),
  'saveImageToAlbum()': () => saveImageToAlbum(picture, '读取相册权限，保存图片到本地'),
  'openDocument()': () => openDocument(picture, '发票.svg'),
  'clipboard.write()': () => clipboard.write('ORD20240501'),
  // The quote and the angle bracket in the name have a meaning in HTML, so this address only plays
  // if the page passes it on intact.
  PlayVideo: () => NavigationService.navigate('PlayVideo', { url: 'https://x.test/"a<b>.mp4' }),
  PrivacySettings: () => NavigationService.navigate('PrivacySettings'),
};

/**
 * Waits for the function and prints "name: result". One that resolves without a value prints
 * "undefined", and one that rejects leaves the earlier result standing.
 */
export function Phone() {
  const [result, setResult] = useState('');
  return (
    <Section title="Functions of the phone">
      {Object.entries(actions).map(([name, run]) => (
        <Button
          key={name}
          style={[s.h(40), s.ujc]}
          onPress={async () => setResult(`${name}: ${await run()}`)}
        >
          <Text style={s.color(palette.accent)}>{name}</Text>
        </Button>
      ))}
      <Text>{result}</Text>
    </Section>
  );
}

/**
 * One text serves both the signed state and the exported data URL, so whichever came last is
 * shown. The transparent background lets the watermark show through the signature area. Without a
 * mounted signature the export falls back to an empty text.
 */
export function Signing() {
  const signature = useRef<SignatureRef>(null);
  const [result, setResult] = useState('');
  return (
    <Section title="SignatureCapture on a WatermarkView">
      <WatermarkView text="惠民电器 dealer000">
        <SignatureCapture
          ref={signature}
          onChange={isSigned => setResult(isSigned ? '已签名' : '未签名')}
          style={s.bgColor('transparent')}
        />
      </WatermarkView>
      <Button style={[s.h(40), s.ujc]} onPress={() => signature.current?.clear()}>
        <Text style={s.color(palette.accent)}>重新输入</Text>
      </Button>
      <Button
        style={[s.h(40), s.ujc]}
        onPress={async () => setResult((await signature.current?.getDataURL()) ?? '')}
      >
        <Text style={s.color(palette.accent)}>确认签字</Text>
      </Button>
      <Text numberOfLines={3}>{result}</Text>
    </Section>
  );
}

/**
 * Codes that are read go to the console only; nothing on the sheet changes.
 */
export const Scanner = () => (
  <Section title="ScanQRCode: isRetail">
    <View style={[s.h_(568), s.uof]}>
      <ScanQRCode isRetail getCode={console.log} iosheight={20} />
    </View>
  </Section>
);
