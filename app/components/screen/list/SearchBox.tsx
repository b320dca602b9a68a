import { type ReactNode, useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { AtomicStyles as s } from '../../../core/AtomicStyles';
import { Button } from '../../../core/controls/Button';
import { IconSvg } from '../../../core/controls/IconSvg';
import { TextInput } from '../../../core/controls/TextInput';
import { useLatest } from '../../../core/frames/useLatest';
import { palette } from '../../../core/palette';
import { scan } from '../../scan/scan';
import type { Quick } from './criteria';

export interface SearchOf {
  /** The request term that the text fills. */
  term: string;
  placeholder: string;
  initial?: string;
  /** Milliseconds after the last letter in which nothing is asked yet. */
  debounce?: number;
  /** So many letters are needed before anything is asked. */
  minLength?: number;
  /** The text can be scanned, too. */
  scan?: boolean;
  /** What else narrows the list, before the text in the same line: the city. */
  filter?: Quick;
}

interface Props {
  of: Omit<SearchOf, 'filter'>;
  beside?: ReactNode;
  onChange: (text: string) => void;
}

const Mark = ({ icon, label, onPress }: { icon: string; label: string; onPress(): unknown }) => (
  <Button accessibilityLabel={label} style={[s.h100, s.pl(8), s.ujc]} onPress={onPress}>
    <IconSvg type={icon} width={16} height={16} newfill={palette.muted} />
  </Button>
);

/** Asks once the typing rests, so that no request stands between two letters. */
export function SearchBox({ of, beside, onChange }: Props) {
  const { placeholder, initial = '', debounce = 250, minLength = 1 } = of;
  const [text, setText] = useState(initial);
  const told = useRef(initial);
  const now = useLatest(onChange);

  useEffect(() => {
    if (text === told.current || (text && text.length < minLength)) return;
    const tell = () => {
      told.current = text;
      now.current(text);
    };
    const timer = setTimeout(tell, text ? debounce : 0);
    return () => clearTimeout(timer);
  }, [text, debounce, minLength, now]);

  return (
    <View style={[s.plr(12), s.ptb(6), s.udr, s.uac, s.bgColor('#fff')]}>
      {beside && <View style={[s.h(36), s.ml(-12)]}>{beside}</View>}
      <View
        style={[s.uf1, s.h(36), s.radiusA(18), s.plr(12), s.udr, s.uac, s.bgColor(palette.chip)]}
      >
        <IconSvg type="iconsousuo2" width={15} height={15} newfill={palette.muted} />
        <TextInput
          accessibilityLabel={placeholder}
          value={text}
          onChangeText={setText}
          placeholder={placeholder}
          placeholderTextColor={palette.faint}
          returnKeyType="search"
          style={[s.uf1, s.h100, s.ml(6), s.fSize(13), s.pa(0)]}
        />
        {!!text && <Mark icon="iconqingchu" label="清空" onPress={() => setText('')} />}
        {of.scan && (
          <Mark
            icon="saoyisao"
            label="扫码"
            onPress={async () => {
              const code = await scan();
              if (code) setText(code);
            }}
          />
        )}
      </View>
    </View>
  );
}
