import { View } from 'react-native';
import type { Id } from '../../api/records/common';
import { FormCard } from '../../components/screen/form/FormCard';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { useStoreState } from '../../core/store';
import { UserLabels } from '../potential/UserLabels';
import { UserSources } from '../potential/UserSources';
import type { Order } from './order';

interface Props {
  order: Order;
  change: (changes: Partial<Order>) => void;
}

const ids = (labels: { id: Id }[]) => labels.map(({ id }) => id).join();

/** What kind of customer the goods go to. */
export function UserCard({ order, change }: Props) {
  const id = useStoreState(state => state.userModel.customer?.id);
  return (
    <FormCard title="用户信息" values={order} set={change}>
      <View style={[s.plr(12), s.pt(8), s.pb(14), { gap: 16 }]}>
        <UserSources
          isRequired
          id={id}
          data={order.source}
          onChange={source => change({ source })}
        />
        <UserLabels
          isRequired
          id={id}
          data={order.labels}
          onChange={all => {
            const labels = all.filter(({ select }) => select);
            if (ids(labels) !== ids(order.labels)) change({ labels });
          }}
        />
      </View>
    </FormCard>
  );
}
