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
  /** Codes for which the zone is searched. */
  projectApplyCode: string;
  reportCode: string;
  packageCode: string;
  /** Set whenever a link is followed, so that its category is shown again after another was chosen. */
  link: number;
}

interface Zone {
  name: string;
  draw: (params: Partial<Params>) => ReactNode;
}

const zones: Record<string, Zone> = {
  mall: { name: '商城', draw: ({ type, link }) => <Products key={link} category={type} /> },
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

/** The zones in the user's menu. */
function useAllowedZones() {
  const sections = useMenuSections();
  return tiles.flatMap(({ target, isAllowed }) =>
    target?.route === 'procurement' && isAllowed(sections) ? [`${target.params?.type}`] : [],
  );
}

const Segment = ({
  name,
  active,
  onPress,
}: {
  name: string;
  active: boolean;
  onPress: () => void;
}) => (
  <Button
    role="tab"
    aria-selected={active}
    onPress={onPress}
    style={[s.uf1, s.h(30), s.radiusA(15), s.uac, s.ujc, active && s.bgColor('#fff')]}
  >
    <Text
      style={[
        s.fSize(14),
        s.fWeight(active ? '600' : '400'),
        s.color(active ? palette.accent : '#fff'),
      ]}
    >
      {name}
    </Text>
  </Button>
);

const hidden = { display: 'none' } as const;

function Shops() {
  const params = useParams<Params>();
  const { setParams } = useNavigation();
  const [activeZone, setActiveZone] = useState('mall');
  const [visitedZones, setVisitedZones] = useState<Record<string, Partial<Params>>>({ mall: {} });
  const allowedZones = useAllowedZones();

  function open(zone: string, zoneParams?: Partial<Params>) {
    setVisitedZones(previous => ({ ...previous, [zone]: zoneParams ?? previous[zone] ?? {} }));
    setActiveZone(zone);
  }
  const { type } = params;
  useOnChange([type], () => {
    if (!type) return;
    open(type in zones ? type : 'mall', { ...params, link: Date.now() });
    // Clears the params, so that the same zone can be requested again later.
    const clearedParams = { type: undefined, projectApplyCode: undefined };
    setParams({ ...clearedParams, reportCode: undefined, packageCode: undefined } as object);
  });

  const visibleZones = Object.keys(zones).filter(
    zone => zone === 'mall' || zone in visitedZones || allowedZones.includes(zone),
  );
  return (
    <ShopFront
      header={
        <>
          <MallHeader />
          {visibleZones.length > 1 && (
            <View
              role="tablist"
              style={[s.udr, s.mlr(12), s.mtb(6), s.radiusA(15), s.bgColor('rgba(255,255,255,.2)')]}
            >
              {visibleZones.map(zone => (
                <Segment
                  key={zone}
                  name={zones[zone]?.name ?? ''}
                  active={zone === activeZone}
                  // Shows the whole zone, also after a link to one of its offers. The mall keeps its category.
                  onPress={() => open(zone, zone === 'mall' ? undefined : {})}
                />
              ))}
            </View>
          )}
        </>
      }
    >
      {Object.entries(visitedZones).map(([zone, zoneParams]) => (
        <View
          key={zone}
          style={[zone === 'mall' ? s.uf1 : contentArea, zone !== activeZone && hidden]}
        >
          {zones[zone]?.draw(zoneParams)}
        </View>
      ))}
    </ShopFront>
  );
}

/** The purchase tab: the mall, and the zones with special prices. */
export default function Procurement() {
  return (
    <Gate title={null}>
      <Shops />
    </Gate>
  );
}
