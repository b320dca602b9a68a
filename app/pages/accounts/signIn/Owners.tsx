import { useEffect } from 'react';
import { ScrollView } from 'react-native';
import {
  Button,
  check,
  IconSvg,
  palette,
  ShownError,
  AtomicStyles as s,
  Text,
  Toast,
} from '../../../ComponentLibrary';
import { field } from './parts';
import { phoneChecks } from './sendCode';
import type { useOwners } from './useOwners';

interface Props {
  phone: string;
  of: ReturnType<typeof useOwners>;
}

/** Which of a phone's accounts signs in. */
export function Owners({ phone, of }: Props) {
  const { list, chosen, open, toggle, pick, failure, found } = of;
  useEffect(() => {
    if (failure) Toast.fail(failure);
  }, [failure]);

  async function press() {
    await check(phone, phoneChecks);
    const owners = await found();
    if (!owners.length) throw new ShownError('该手机号没有可登录的账号', 'info');
    toggle();
  }

  return (
    <>
      <Button onPress={press} aria-expanded={open} style={[field, s.udr, s.uac]}>
        <Text
          numberOfLines={1}
          style={[s.uf1, s.fSize(15), s.color(chosen ? palette.ink : palette.faint)]}
        >
          {chosen?.name ?? '用户名'}
        </Text>
        <IconSvg
          type={open ? 'iconliebiaoshaixuanjiantouUp' : 'iconliebiaoshaixuanjiantouDown'}
          width={14}
          height={14}
          newfill={palette.faint}
        />
      </Button>
      {open && (
        <ScrollView
          nestedScrollEnabled
          keyboardShouldPersistTaps="handled"
          style={[
            s.maxh(135),
            s.mb(12),
            { flexGrow: 0 },
            s.radiusA(12),
            s.ba(1),
            s.bdColor(palette.line),
          ]}
        >
          {list.map(owner => {
            const on = owner.account === chosen?.account;
            return (
              <Button
                key={owner.account}
                aria-selected={on}
                onPress={() => pick(owner)}
                style={[s.minh(44), s.plr(16), s.ujc, on && s.bgColor('#E6F7F6')]}
              >
                <Text style={[s.fSize(14), s.color(on ? palette.accent : palette.ink)]}>
                  {owner.name}
                </Text>
              </Button>
            );
          })}
        </ScrollView>
      )}
    </>
  );
}
