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

/** Hands the page that asked for it the bank at which a shop has its account. */
export default function BankBranchSearch() {
  const { shopMsid: msid, callBack } = useParams<Params>();
  const leave = useLeave();

  /** Without a name nothing is listed: there are too many banks. */
  async function find(name: string, pageNo: number) {
    if (!name) return { list: [], total: 0 };
    const asked = mall('velmoraApiFindCustomerBank', {
      msid,
      extra: { pageNo, pageSize: 10, name },
    });
    const page = await pages(asked, { list: 'data', total: 'total' });
    return { ...page, list: page.list.map(branch => ({ ...branch, sought: name })) };
  }

  return (
    <ListScreen<Branch & { sought: string }>
      title="选择开户行"
      search={{ term: 'name', placeholder: '请输入开户银行全称及支行', rest: 1000 }}
      load={({ name = '' }, pageNo) => find(`${name}`, pageNo)}
      keyOf={({ name }) => name}
      row={({ name, sought }, index) =>
        // The mall finds more than the names that hold the text.
        name.includes(sought.toUpperCase()) ? (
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
              <Highlight text={name} sought={sought} />
            </Text>
          </Button>
        ) : null
      }
      empty=""
    />
  );
}
