import { useNavigation } from '@react-navigation/native';
import { type ReactNode, useState } from 'react';
import { View } from 'react-native';
import { Products } from '../../business/catalogue/Catalogue';
import { MallHeader } from '../../business/catalogue/MallHeader';
import { contentArea, ShopFront } from '../../business/catalogue/ShopFront';
import { tiles } from '../../business/menus/zones';
import { Button, Gate, palette, AtomicStyles as s, Text, useParams } from '../../ComponentLibrary';
import { useMenuSections } from '../../core/CommonUtils';
import { useOnChange } from '../../core/frames/useOnChange';
import { ArbitrageZone } from './tab/ArbitrageZone';
import { CustomisedZone } from './tab/CustomisedZone';
import { EngineeringZone } from './tab/EngineeringZone';
import { PreferentialZone } from './tab/PreferentialZone';

interface Params {
  /** A zone, or a category of the mall: "电视". */
  type: string;
  /** What is looked for there. */
  projectApplyCode: string;
  reportCode: string;
  packageCode: string;
}

interface Zone {
  name: string;
  draw: (asked: Partial<Params>) => ReactNode;
}

const zones: Record<string, Zone> = {
  mall: { name: '商城', draw: ({ type }) => <Products category={type} /> },
  gongcheng: {
    name: '工程',
    draw: ({ projectApplyCode: code }) => <EngineeringZone key={code} projectApplyCode={code} />,
  },
  taogou: {
    name: '套购',
    draw: ({ packageCode: code }) => <ArbitrageZone key={code} packageCode={code} />,
  },
  tehui: { name: '特惠', draw: ({ reportCode }) => <PreferentialZone reportCode={reportCode} /> },
  dingzhi: { name: '定制', draw: () => <CustomisedZone /> },
};

/** Those that the user's menu names. */
function useAllowed() {
  const sections = useMenuSections();
  return tiles.flatMap(({ target, isAllowed }) =>
    target?.route === 'procurement' && isAllowed(sections) ? [`${target.params?.type}`] : [],
  );
}

const Segment = ({ name, on, onPress }: { name: string; on: boolean; onPress: () => void }) => (
  <Button
    role="tab"
    aria-selected={on}
    onPress={onPress}
    style={[s.uf1, s.h(30), s.radiusA(15), s.uac, s.ujc, on && s.bgColor('#fff')]}
  >
    <Text
      style={[s.fSize(14), s.fWeight(on ? '600' : '400'), s.color(on ? palette.accent : '#fff')]}
    >
      {name}
    </Text>
  </Button>
);

const hidden = { display: 'none' } as const;

function Shops() {
  const params = useParams<Params>();
  const { setParams } = useNavigation();
  const [shown, show] = useState('mall');
  const [visited, visit] = useState<Record<string, Partial<Params>>>({ mall: {} });
  const allowed = useAllowed();

  function open(zone: string, asked?: Partial<Params>) {
    visit(was => ({ ...was, [zone]: asked ?? was[zone] ?? {} }));
    show(zone);
  }
  const { type } = params;
  useOnChange([type], () => {
    if (!type) return;
    open(type in zones ? type : 'mall', params);
    // The same may be asked for again, once the user has gone on to another zone.
    const none = { type: undefined, projectApplyCode: undefined };
    setParams({ ...none, reportCode: undefined, packageCode: undefined } as object);
  });

  const offered = Object.keys(zones).filter(
    zone => zone === 'mall' || zone in visited || allowed.includes(zone),
  );
  return (
    <ShopFront
      header={
        <>
          <MallHeader />
          {offered.length > 1 && (
            <View
              role="tablist"
              style={[s.udr, s.mlr(12), s.mtb(6), s.radiusA(15), s.bgColor('rgba(255,255,255,.2)')]}
            >
              {offered.map(zone => (
                <Segment
                  key={zone}
                  name={zones[zone]?.name ?? ''}
                  on={zone === shown}
                  onPress={() => open(zone)}
                />
              ))}
            </View>
          )}
        </>
      }
    >
      {Object.entries(visited).map(([zone, asked]) => (
        <View key={zone} style={[zone === 'mall' ? s.uf1 : contentArea, zone !== shown && hidden]}>
          {zones[zone]?.draw(asked)}
        </View>
      ))}
    </ShopFront>
  );
}

/** Where dealers buy: the mall, and the zones with prices of their own. */
export default function Procurement() {
  return (
    <Gate>
      <Shops />
    </Gate>
  );
}
