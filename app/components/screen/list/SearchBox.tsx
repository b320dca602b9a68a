import { useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { AtomicStyles as s } from '../../../core/AtomicStyles';
import { Button } from '../../../core/controls/Button';
import { IconSvg } from '../../../core/controls/IconSvg';
import { TextInput } from '../../../core/controls/TextInput';
import { useCurrent } from '../../../core/frames/useCurrent';

interface Props {
  placeholder: string;
  onChange: (text: string) => void;
  value?: string;
}

/** Asks once the typing rests, so that no request stands between two letters. */
const rest = 250;

export function SearchBox({ placeholder, onChange, value = '' }: Props) {
  const [text, setText] = useState(value);
  const told = useRef(value);
  const now = useCurrent(onChange);

  useEffect(() => {
    if (text === told.current) return;
    const timer = setTimeout(
      () => {
        told.current = text;
        now.current(text);
      },
      text ? rest : 0,
    );
    return () => clearTimeout(timer);
  }, [text, now]);

  return (
    <View style={[s.plr(12), s.ptb(6), s.bgColor('#fff')]}>
      <View style={[s.h(34), s.radiusA(17), s.plr(12), s.udr, s.uac, s.bgColor('#F2F3F5')]}>
        <IconSvg type="iconsousuo2" width={15} height={15} newfill="#86909C" />
        <TextInput
          accessibilityLabel={placeholder}
          value={text}
          onChangeText={setText}
          placeholder={placeholder}
          placeholderTextColor="#A9AEB8"
          returnKeyType="search"
          style={[s.uf1, s.h100, s.ml(6), s.fSize(13), s.pa(0)]}
        />
        {!!text && (
          <Button accessibilityLabel="清空" style={[s.ptb(8), s.pl(8)]} onPress={() => setText('')}>
            <IconSvg type="iconqingchu" width={15} height={15} newfill="#C9CDD4" />
          </Button>
        )}
      </View>
    </View>
  );
}
