import {
  BottomBar,
  FormScreen,
  NavigationService,
  Pill,
  AtomicStyles as s,
} from '../../ComponentLibrary';
import { anybody, needsOne, type Query, workOrderQuestions } from './workOrders';

/** Finds out what the service does about an end user's order at an online shop. */
export default function OnlineRetailersOrderQuery() {
  return (
    <FormScreen<Query>
      title="电商订单查询"
      initial={anybody}
      fields={workOrderQuestions.map(([label, key]) => ({
        kind: 'text',
        key,
        label,
        placeholder: `请输入${label}`,
        clearable: true,
      }))}
      checks={[needsOne]}
      bar={(_, set, find) => (
        <BottomBar>
          <Pill plain label="重置" onPress={() => set(anybody)} style={s.uf1} />
          <Pill label="确定" onPress={find} style={s.uf1} />
        </BottomBar>
      )}
      next={query => NavigationService.navigate('OnlineRetailersWorkOrdersResult', { ...query })}
    />
  );
}
