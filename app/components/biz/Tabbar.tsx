import type { BottomTabBarProps } from '@react-navigation/bottom-tabs';
import { View } from 'react-native';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Button } from '../../core/controls/Button';
import { Text } from '../../core/controls/Text';

const names: Record<string, string> = {
  home: '首页',
  task: '任务',
  procurement: '采购',
  Renovation: '活动',
  me: '我的',
};

/** The bar that leads between the main pages. */
export const Tabbar = ({ state, navigation }: BottomTabBarProps) => (
  <View
    accessibilityRole="tablist"
    style={[s.h(52), s.udr, s.bgColor('#fff'), s.bt(0.5), s.bdColor('#E5E6EB')]}
  >
    {state.routes.map((route, index) => (
      <Button
        key={route.key}
        accessibilityRole="tab"
        accessibilityState={{ selected: state.index === index }}
        style={[s.uf1, s.uac, s.ujc]}
        onPress={() => navigation.navigate(route.name)}
      >
        <Text style={[s.fSize(12), s.color(state.index === index ? '#00AAA6' : '#86909C')]}>
          {names[route.name]}
        </Text>
      </Button>
    ))}
  </View>
);
