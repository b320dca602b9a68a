import { LinearGradient } from 'expo-linear-gradient';
import type { PosterTemplate } from '../../../api/records/storeActivities';
import {
  Button,
  NavigationService,
  palette,
  AtomicStyles as s,
  Text,
} from '../../../ComponentLibrary';

interface Props {
  template: PosterTemplate;
  isSelected: boolean;
  onPick: () => unknown;
}

export function TemplateCard({ template, isSelected, onPick }: Props) {
  const { templateName, activityTypeName, validity, activityPolicy } = template;
  const [title, text, frame] = isSelected
    ? ['#fff', '#fff', '#fff']
    : [palette.ink, palette.muted, palette.accent];
  return (
    <Button
      role="radio"
      aria-checked={isSelected}
      accessibilityLabel={templateName}
      onPress={onPick}
      style={[s.mlr(12), s.mt(12), s.radiusA(10), s.uof]}
    >
      <LinearGradient
        colors={isSelected ? ['#4FD1C5', palette.accent] : ['#fff', '#fff']}
        style={s.pa(12)}
      >
        <Text numberOfLines={1} style={[s.fSize(15), s.lh(21), s.fWeight('600'), s.color(title)]}>
          [{activityTypeName}]{templateName}
        </Text>
        <Text style={[s.mt(4), s.fSize(13), s.lh(18), s.color(text)]}>有效期：{validity}</Text>
        <Button
          onPress={() =>
            NavigationService.navigate('TemplatePolicyDetails', {
              imgUrl: activityPolicy?.attachPath,
              showButton: true,
            })
          }
          style={[s.uas, s.h(40), s.ujc, { marginLeft: 'auto' }]}
        >
          <Text
            style={[
              ...[s.plr(12), s.radiusA(14), s.ba(1), s.bdColor(frame)],
              ...[s.fSize(12), s.lh(26), s.color(frame)],
            ]}
          >
            政策详情
          </Text>
        </Button>
      </LinearGradient>
    </Button>
  );
}
