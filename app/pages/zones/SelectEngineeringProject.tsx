import { useState } from 'react';
import { View } from 'react-native';
import { MainApiClient as api, pages } from '../../api';
import type { Id } from '../../api/records/common';
import type { EngineeringProject } from '../../api/records/zones';
import {
  Card,
  joined,
  ListScreen,
  MainButton,
  palette,
  ShownError,
  AtomicStyles as s,
  Text,
  Tick,
  useLeave,
  useParams,
} from '../../ComponentLibrary';
import { byKey } from '../../core/CommonUtils';

export interface Params {
  /** Ids of the agent and the material group. */
  orgId: Id;
  matklId: Id;
  selectId: string;
  callBack: (project: { id: string; name: string; orgId: Id; customerName: string }) => void;
}

/** Picker for the building site of an order from an agent. */
export default function SelectEngineeringProject() {
  const { orgId = '', matklId = '', selectId, callBack } = useParams<Params>();
  const [pickedId, setPickedId] = useState(selectId);
  const leave = useLeave();

  function returnProject(rows: EngineeringProject[]) {
    const project = byKey(rows, pickedId, 'PROJECT_CODE');
    if (!project) throw new ShownError('请选择一条工程');
    const { PROJECT_CODE: id, CUSTOMER_NAME: customerName, ORG_ID } = project;
    callBack?.({ id, name: joined('-', id, customerName), orgId: ORG_ID, customerName });
    leave();
  }

  return (
    <ListScreen<EngineeringProject>
      title="选择工程项目"
      load={(_, pageNo) =>
        pages(api.fxEngineering_queryEngineernd_POST, {
          pageNo,
          pageSize: 10,
          custId: orgId,
          matklId,
        })
      }
      keyOf={({ PROJECT_CODE }) => PROJECT_CODE}
      row={({ PROJECT_CODE: id, CUSTOMER_NAME, CUSTOMER_ADDR }) => {
        const isPicked = id === pickedId;
        const pick = () => setPickedId(isPicked ? undefined : id);
        return (
          <Card onPress={pick}>
            <View style={[s.udr, s.uac, { columnGap: 8 }]}>
              <Tick role="radio" rowName={id} on={isPicked} onPress={pick} />
              <View style={s.uf1}>
                <Text style={[s.fSize(15), s.lh(21), s.fWeight('600'), s.color(palette.ink)]}>
                  {id}
                </Text>
                <Text style={[s.mt(2), s.fSize(14), s.lh(20), s.color(palette.ink)]}>
                  {CUSTOMER_NAME}
                </Text>
                <Text style={[s.mt(2), s.fSize(12), s.lh(17), s.color(palette.muted)]}>
                  {CUSTOMER_ADDR}
                </Text>
              </View>
            </View>
          </Card>
        );
      }}
      empty="暂无数据"
      footer={rows => <MainButton label="确认" onPress={() => returnProject(rows)} />}
    />
  );
}
