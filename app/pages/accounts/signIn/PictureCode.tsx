import { useState } from 'react';
import { MainApiClient as api, ask } from '../../../api';
import { Button, Entry, Image, palette, AtomicStyles as s, Text } from '../../../ComponentLibrary';
import { useAnswer } from '../../../core/frames/useAnswer';
import { field } from './parts';

/** Back ends send pictures as addresses or as bare data. */
const addressOf = (img = '') =>
  /^(data:|https?:)/.test(img) ? img : `data:image/png;base64,${img}`;

/** The picture that the back end wants read after wrong passwords; none until it asks. */
export function usePictureCode() {
  /** As the back end knows it, which may be by an empty text; nothing until a picture is wanted. */
  const [phone, setPhone] = useState<string>();
  const asked = phone !== undefined;
  const { value, failure, reload } = useAnswer(asked && `picture ${phone}`, () =>
    ask(api.checkImg2nd_GET, { imgCodeId: phone ?? '' }),
  );
  return {
    asked,
    picture: value ? addressOf(value) : '',
    failure,
    /** Asks for another picture, or for the first one of a phone. */
    renew: (mobileId = phone) => (mobileId === phone ? reload() : setPhone(mobileId)),
    forget: () => setPhone(undefined),
  };
}

interface Props {
  of: ReturnType<typeof usePictureCode>;
  value: string;
  onChange: (code: string) => void;
}

/** What the picture shows, to be typed. A press on it brings another. */
export function PictureCode({ of, value, onChange }: Props) {
  const { asked, picture, failure, renew } = of;
  if (!asked) return null;
  return (
    <Entry
      value={value}
      onChange={onChange}
      placeholder="请输入图中的验证码"
      style={[field, s.pr(8)]}
      right={
        <Button
          accessibilityLabel="换一张验证码"
          onPress={() => renew()}
          style={[s.w(96), s.h(36), s.ml(12), s.ujc]}
        >
          {picture ? (
            <Image source={{ uri: picture }} resizeMode="contain" style={[s.w100, s.h100]} />
          ) : (
            <Text numberOfLines={2} style={[s.fSize(12), s.utxc, s.color(palette.accent)]}>
              {failure ? '加载失败，点击重试' : ''}
            </Text>
          )}
        </Button>
      }
    />
  );
}
