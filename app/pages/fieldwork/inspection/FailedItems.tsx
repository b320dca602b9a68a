import { ask, StoreInspectionClient as terminalApi } from '../../../api';
import type { Id } from '../../../api/records/common';
import type { FailedCheck } from '../../../api/records/visits';
import { Facts, LoadedCard, palette, AtomicStyles as s, Text } from '../../../ComponentLibrary';

/** The standards that a store didn't meet in an inspection. */
export const FailedItems = ({ id }: { id: Id }) => (
  <LoadedCard<FailedCheck>
    dependsOn={id}
    load={async () => (await ask(terminalApi.app_storeCheck_findNoPassListdo_POST, { id })) ?? {}}
  >
    {({ storeName, checkTime, checkUserName, listStandard = [] }) => (
      <>
        <Text style={[s.fSize(15), s.fWeight('600'), s.color(palette.ink)]}>{storeName}</Text>
        <Facts
          small
          rows={[
            ['巡查日期：', checkTime],
            ['巡查人员：', checkUserName],
          ]}
        />
        <Text
          role="heading"
          style={[s.mt(12), s.fSize(14), s.fWeight('600'), s.color(palette.ink)]}
        >
          不合格项
        </Text>
        {listStandard.map(({ standard }, index) => (
          <Text key={index} style={[s.mt(6), s.fSize(14), s.lh(20), s.color('#D25F00')]}>
            {index + 1}.{standard}
          </Text>
        ))}
      </>
    )}
  </LoadedCard>
);
