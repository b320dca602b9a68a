import {
  BottomBar,
  FormScreen,
  NavigationService,
  Pill,
  AtomicStyles as s,
} from '../../ComponentLibrary';
import { emptyQuery, needsTerm, type Query, queryFields } from './workOrderQuery';

/** Searches for the service's work orders for customers of online shops. */
export default function OnlineRetailersOrderQuery() {
  return (
    <FormScreen<Query>
      title="电商订单查询"
      initial={emptyQuery}
      fields={queryFields.map(([label, key]) => ({
        kind: 'text',
        key,
        label,
        placeholder: `请输入${label}`,
        clearable: true,
      }))}
      checks={[needsTerm]}
      bar={(_, set, submit) => (
        <BottomBar>
          <Pill plain label="重置" onPress={() => set(emptyQuery)} style={s.uf1} />
          <Pill label="确定" onPress={submit} style={s.uf1} />
        </BottomBar>
      )}
      next={query => NavigationService.navigate('OnlineRetailersWorkOrdersResult', { ...query })}
    />
  );
}
