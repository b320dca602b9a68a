import { Button, IconSvg, AtomicStyles as s, Text } from '../../../ComponentLibrary';

interface Props {
  label: string;
  icon?: string;
  onPress: () => unknown;
}

/** At the right end of a card's title: what it shows, and the way to something else. */
export const More = ({ label, icon = 'iconjinru1', onPress }: Props) => (
  <Button onPress={onPress} style={[s.udr, s.uac, s.ptb(10), s.mtb(-10)]}>
    <Text style={[s.mr(2), s.fSize(13), s.color('#00AAA6')]}>{label}</Text>
    <IconSvg type={icon} width={13} height={13} newfill="#00AAA6" />
  </Button>
);
