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
import { inputStyle } from './formParts';
import { phoneChecks } from './sendCode';
import type { usePhoneAccounts } from './usePhoneAccounts';

interface Props {
  phone: string;
  accounts: ReturnType<typeof usePhoneAccounts>;
}

/** Picker for one of the accounts with the entered phone number. */
export function AccountPicker({ phone, accounts }: Props) {
  const { list, chosen, open, toggle, pick, failure, waitForAccounts } = accounts;
  useEffect(() => {
    if (failure) Toast.fail(failure);
  }, [failure]);

  async function openList() {
    await check(phone, phoneChecks);
    const foundAccounts = await waitForAccounts();
    if (!foundAccounts.length) throw new ShownError('该手机号没有可登录的账号', 'info');
    toggle();
  }

  return (
    <>
      <Button onPress={openList} aria-expanded={open} style={[inputStyle, s.udr, s.uac]}>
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
          {list.map(account => {
            const isChosen = account.account === chosen?.account;
            return (
              <Button
                key={account.account}
                aria-selected={isChosen}
                onPress={() => pick(account)}
                style={[s.minh(44), s.plr(16), s.ujc, isChosen && s.bgColor('#E6F7F6')]}
              >
                <Text style={[s.fSize(14), s.color(isChosen ? palette.accent : palette.ink)]}>
                  {account.name}
                </Text>
              </Button>
            );
          })}
        </ScrollView>
      )}
    </>
  );
}
