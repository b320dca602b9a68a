import { type ReactNode, useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { AtomicStyles as s } from '../../../core/AtomicStyles';
import { Button } from '../../../core/controls/Button';
import { IconSvg } from '../../../core/controls/IconSvg';
import { TextInput } from '../../../core/controls/TextInput';
import { useLatest } from '../../../core/frames/useLatest';
import { palette } from '../../../core/palette';
import { scan } from '../../scan/scan';
import type { BarCriterion } from './criteria';

export interface SearchOptions {
  /** The request term that gets the text. */
  term: string;
  placeholder: string;
  initial?: string;
  /** Milliseconds between the last letter and the request. */
  debounce?: number;
  /** Shorter texts are not sent. */
  minLength?: number;
  scan?: boolean;
  /** A filter before the text, for instance the city. */
  filter?: BarCriterion;
}

interface Props {
  of: Omit<SearchOptions, 'filter'>;
  beside?: ReactNode;
  onChange: (text: string) => void;
}

const Mark = ({ icon, label, onPress }: { icon: string; label: string; onPress(): unknown }) => (
  <Button accessibilityLabel={label} style={[s.h100, s.pl(8), s.ujc]} onPress={onPress}>
    <IconSvg type={icon} width={16} height={16} newfill={palette.muted} />
  </Button>
);

/** Reports the text when the user stops typing. */
export function SearchBox({ of, beside, onChange }: Props) {
  const { placeholder, initial = '', debounce = 250, minLength = 1 } = of;
  const [text, setText] = useState(initial);
  const reportedText = useRef(initial);
  const latestOnChange = useLatest(onChange);

  useEffect(() => {
    if (text === reportedText.current || (text && text.length < minLength)) return;
    const report = () => {
      reportedText.current = text;
      latestOnChange.current(text);
    };
    const timer = setTimeout(report, text ? debounce : 0);
    return () => clearTimeout(timer);
  }, [text, debounce, minLength, latestOnChange]);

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
