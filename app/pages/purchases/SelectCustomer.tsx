import { dms, pages } from '../../api';
import type { Buyer } from '../../api/records/orders';
import {
  Card,
  ListScreen,
  palette,
  AtomicStyles as s,
  Text,
  useLeave,
  useParams,
} from '../../ComponentLibrary';

export interface Params {
  custname: (customer: Buyer) => void;
}

/** Lets the user pick one of the dealer's customers, and returns it to the page that opened this one. */
export default function SelectCustomer() {
  const { custname: onPick } = useParams<Params>();
  const leave = useLeave();
  function pick(customer: Buyer) {
    onPick?.(customer);
    leave();
  }
  return (
    <ListScreen<Buyer>
      title="查找客户"
      search={{ term: 'filterStr', placeholder: '请输入老板名称/商家名称/商家编码' }}
      load={({ filterStr = '' }, pageNo) =>
        pages(
          dms(
            'findNormalSalesOrderCustomer',
            { filterStr, page: { pageSize: 10, pageNo }, _loading: true },
            { as: 'dealer' },
          ),
        )
      }
      keyOf={({ customerCode }) => customerCode}
      row={customer => (
        <Card
          title={customer.customerName}
          right={customer.legalPerson}
          rightColour={palette.body}
          onPress={() => pick(customer)}
        >
          <Text style={[s.fSize(13), s.lh(18), s.color(palette.muted)]}>
            地址：{customer.address}
          </Text>
        </Card>
      )}
      empty="空白页地址"
    />
  );
}
