import type { ReactNode } from 'react';
import { View } from 'react-native';
import type { PotentialUser } from '../../api/records/potentialUsers';
import {
  Button,
  Facts,
  IconSvg,
  palette,
  AtomicStyles as s,
  Tag,
  Text,
} from '../../ComponentLibrary';
import { maskedPhone } from '../../core/CommonUtils';
import { dialler } from '../../platform/dialler';
import { Tags } from './Tags';

const typeColours: Record<string, string> = {
  意向用户: '#FF9F59',
  沉默用户: '#9BB1D2',
  成交用户: '#18D1BC',
};

const genderIcons: Record<string, string> = { 1: 'man', 2: 'woman' };

interface ContactButtonProps {
  icon: string;
  label: string;
  onPress: () => unknown;
}

const ContactButton = ({ icon, label, onPress }: ContactButtonProps) => (
  <Button
    accessibilityLabel={label}
    onPress={onPress}
    style={[s.w(40), s.h(40), s.ml(8), s.radiusA(20), s.uac, s.ujc, s.bgColor('#ECF8F8')]}
  >
    <IconSvg type={icon} width={18} height={18} newfill={palette.accent} />
  </Button>
);

interface Props {
  user: Partial<PotentialUser>;
  follower?: string;
  /** Shown after the type of customer. */
  badge?: ReactNode;
}

/** A customer's name, phone number, store, follower and labels, with buttons to call or write. */
export function UserSummary({ user, follower, badge }: Props) {
  const { userName = '', phone, gender = '', userTypeName = '', memberGrade = 0 } = user;
  const { dataSource, shopFullName, userLableList = [] } = user;
  const isMember = memberGrade >= 1 && memberGrade <= 5;
  return (
    <>
      <View style={[s.udr, s.uac]}>
        <View style={s.uf1}>
          <View style={[s.udr, s.uac, { gap: 6 }]}>
            <Text
              numberOfLines={1}
              style={[
                { flexShrink: 1 },
                s.fSize(16),
                s.lh(22),
                s.fWeight('600'),
                s.color(palette.ink),
              ]}
            >
              {userName}
            </Text>
            <IconSvg type={genderIcons[gender] ?? ''} width={14} height={14} />
            {typeColours[userTypeName] && (
              <Tag filled text={userTypeName} colour={typeColours[userTypeName]} />
            )}
            {dataSource === 'tamsel' && <Tag text="澜岳栖屿" colour="#3A8EE6" />}
            {badge}
          </View>
          <View style={[s.udr, s.uac, s.mt(2), { gap: 6 }]}>
            <Text style={[s.fSize(14), s.lh(20), s.color(palette.body)]}>{maskedPhone(phone)}</Text>
            {isMember && <Tag filled text={`V${memberGrade}会员`} colour="#C99A4B" />}
          </View>
        </View>
        <ContactButton
          icon="msg"
          label={`给${userName ?? ''}发短信`}
          onPress={() => phone && dialler.write(phone)}
        />
        <ContactButton
          icon="iconmendianliebiao_dianhua"
          label={`拨打${userName ?? ''}的电话`}
          onPress={() => phone && dialler.call(phone)}
        />
      </View>
      <Facts
        small
        rows={[
          ['所属门店：', shopFullName],
          ['跟进人：', follower],
        ]}
      />
      <Tags
        tags={userLableList.map(({ labelName: name, fontColor: ground, color: colour }) => ({
          name,
          ground,
          colour,
        }))}
      />
    </>
  );
}
