import { useState } from 'react';
import { View } from 'react-native';
import { MainApiClient as api, pages } from '../../api';
import type { StoreKeeper } from '../../api/records/accounts';
import type { Id } from '../../api/records/common';
import {
  Card,
  ListScreen,
  Pill,
  palette,
  ShownError,
  AtomicStyles as s,
  Tick,
  useLeave,
  useParams,
} from '../../ComponentLibrary';

/** The person who solves the problems found in an inspection. */
export interface PersonInCharge {
  userName: string;
  /** Empty if the person has no account of the dealer. */
  userCode: Id;
  account?: string;
}

/** Accepts the searched name if the list doesn't contain that person. */
function PersonByName({
  name,
  onPick,
}: {
  name: string;
  onPick: (person: PersonInCharge) => void;
}) {
  const [isConfirmed, setIsConfirmed] = useState(false);
  function confirm() {
    if (!name) throw new ShownError('请先搜索，搜索不到再确认');
    if (!isConfirmed) throw new ShownError('请勾选');
    onPick({ userName: name, userCode: '' });
  }
  return (
    <View style={[s.udr, s.uac, s.plr(12), s.bgColor('#fff'), { gap: 8 }]}>
      <View style={s.uf1}>
        <Tick
          label="未搜索到责任人，请在这里输入责任人"
          on={isConfirmed}
          onPress={() => setIsConfirmed(!isConfirmed)}
        />
      </View>
      <Pill plain label="确认" onPress={confirm} style={s.h(36)} />
    </View>
  );
}

export interface Params {
  onload: (person: PersonInCharge) => void;
}

/** Picker for the person who has to solve a problem. */
export default function PersonCharge() {
  const { onload: onPick } = useParams<Params>();
  const leave = useLeave();
  const [name, setName] = useState('');
  function pick(person: PersonInCharge) {
    onPick?.(person);
    leave();
  }
  return (
    <ListScreen<StoreKeeper>
      title="选择责任人"
      search={{ term: 'cust', placeholder: '请输入责任人编码/名称' }}
      load={({ cust = '' }) => {
        setName(`${cust}`);
        return pages(
          api.customer_customerAccountnd_GET,
          { cust: `${cust}`, businessFlag: 1 },
          { list: 'custAccountList', unpaged: true },
        );
      }}
      header={<PersonByName name={name} onPick={pick} />}
      row={({ id, userName = '', account }) => (
        <Card
          title={userName}
          right={account}
          rightColour={palette.muted}
          onPress={() => pick({ userName, userCode: id, account })}
        />
      )}
      empty="暂无数据"
    />
  );
}
