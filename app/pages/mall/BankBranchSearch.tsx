import { mall, pages } from '../../api';
import {
  Button,
  Highlight,
  ListScreen,
  palette,
  AtomicStyles as s,
  Text,
  useLeave,
  useParams,
} from '../../ComponentLibrary';

export interface Params {
  shopMsid: string;
  callBack: (branch: string) => void;
}

interface Branch {
  name: string;
}

export default function BankBranchSearch() {
  const { shopMsid: msid, callBack } = useParams<Params>();
  const leave = useLeave();

  /** Lists nothing without a name, because there are too many banks. */
  async function findBranches(name: string, pageNo: number) {
    if (!name) return { list: [], total: 0 };
    const request = mall('velmoraApiFindCustomerBank', {
      msid,
      extra: { pageNo, pageSize: 10, name },
    });
    const page = await pages(request, { list: 'data', total: 'total' });
    return { ...page, list: page.list.map(branch => ({ ...branch, searchText: name })) };
  }

  return (
    <ListScreen<Branch & { searchText: string }>
      title="选择开户行"
      search={{ term: 'name', placeholder: '请输入开户银行全称及支行', debounce: 1000 }}
      load={({ name = '' }, pageNo) => findBranches(`${name}`.trim(), pageNo)}
      keyOf={({ name }) => name}
      row={({ name, searchText }, index) =>
        // The mall also returns names that don't contain the text.
        name.includes(searchText.toUpperCase()) ? (
          <Button
            onPress={() => {
              if (!callBack) return;
              callBack(name);
              leave();
            }}
            style={[
              ...[s.minh(48), s.plr(16), s.ptb(12), s.ujc, s.bgColor('#fff')],
              index > 0 && [s.bt(0.5), s.bdColor(palette.chip)],
            ]}
          >
            <Text style={[s.fSize(14), s.lh(20), s.color(palette.ink)]}>
              <Highlight text={name} searchText={searchText} />
            </Text>
          </Button>
        ) : null
      }
      empty=""
    />
  );
}
