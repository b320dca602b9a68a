import { useState } from 'react';
import { MainApiClient as api, ask } from '../../../api';
import { Button, Entry, Image, palette, AtomicStyles as s, Text } from '../../../ComponentLibrary';
import { useAnswer } from '../../../core/frames/useAnswer';
import { inputStyle } from './formParts';

/** Back ends send pictures as URLs or as bare data. */
const pictureUrl = (img = '') =>
  /^(data:|https?:)/.test(img) ? img : `data:image/png;base64,${img}`;

/** The picture with a code that the back end requests after wrong passwords. */
export function usePictureCode() {
  /** The phone's id for the picture, possibly empty. Undefined until a picture is requested. */
  const [imgCodeId, setImgCodeId] = useState<string>();
  const isRequested = imgCodeId !== undefined;
  const { value, failure, reload } = useAnswer(isRequested && `picture ${imgCodeId}`, () =>
    ask(api.checkImg2nd_GET, { imgCodeId: imgCodeId ?? '' }),
  );
  return {
    isRequested,
    picture: value ? pictureUrl(value) : '',
    failure,
    /** Loads another picture, or the first one for a phone. */
    renew: (mobileId = imgCodeId) => (mobileId === imgCodeId ? reload() : setImgCodeId(mobileId)),
    reset: () => setImgCodeId(undefined),
  };
}

interface Props {
  of: ReturnType<typeof usePictureCode>;
  value: string;
  onChange: (code: string) => void;
}

/** Input for the code in the picture. Tapping the picture loads another one. */
export function PictureCode({ of: pictureCode, value, onChange }: Props) {
  const { isRequested, picture, failure, renew } = pictureCode;
  if (!isRequested) return null;
  return (
    <Entry
      value={value}
      onChange={onChange}
      placeholder="请输入图中的验证码"
      style={[inputStyle, s.pr(8)]}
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
