import { View } from 'react-native';
import { MainApiClient as api, ask } from '../../api';
import type { Id } from '../../api/records/common';
import {
  Card,
  type Check,
  Facts,
  type Field,
  FileUploadZmddb,
  FormScreen,
  palette,
  AtomicStyles as s,
  Text,
  Tick,
  type UploadItem,
  useParams,
} from '../../ComponentLibrary';
import { isOne } from '../../core/CommonUtils';
import { asksDeposit, type Construction, isDepositPaid, PaymentWatch, pay } from './todos/deposit';

const ways = { online: 1, offline: 2 };

interface Vouchers {
  /** Nothing is owed for the decoration. */
  paid: boolean;
  payMethod: number;
  /** The bank's page was opened. */
  opened?: boolean;
  deposit: UploadItem[];
  first: UploadItem[];
}

const DepositUpload = (props: object) => <FileUploadZmddb {...props} fileType="deposit" />;
const FirstUpload = (props: object) => <FileUploadZmddb {...props} fileType="first" />;

const vouchers = {
  kind: 'photos',
  max: Number.POSITIVE_INFINITY,
  note: '注：上传图片任意格式，附件大小不超过30M',
} as const;
const deposit = {
  ...vouchers,
  label: '打款凭证',
  key: 'deposit',
  uploader: DepositUpload,
} as const;

const isOwed = ({ paid }: Vouchers) => !paid;
const isOffline = ({ payMethod }: Vouchers) => payMethod === ways.offline;

const fieldsFor = (site: Construction): Field<Vouchers>[] => [
  {
    key: 'paid',
    kind: 'block',
    shown: ({ paid }) => paid && asksDeposit(site),
    draw: () => <Facts rows={[['装修押金打款方式', '线上打款支付', { colour: palette.accent }]]} />,
  },
  {
    label: '装修押金打款方式',
    key: 'payMethod',
    kind: 'custom',
    required: '请选择装修押金打款方式',
    shown: isOwed,
    draw(values, set) {
      const offline = isOffline(values);
      async function payOnline() {
        set({ payMethod: ways.online });
        set((await pay(site)) ? { paid: true } : { opened: true });
      }
      return (
        <View style={[s.udr, s.uje, { gap: 12 }]}>
          <Tick
            role="radio"
            on={offline}
            label="线下打款"
            onPress={() => set({ payMethod: ways.offline })}
          />
          <Tick role="radio" on={!offline} label="线上打款" onPress={payOnline} />
        </View>
      );
    },
  },
  {
    key: 'opened',
    kind: 'block',
    shown: values => isOwed(values) && values.opened,
    draw: (_, set) => <PaymentWatch site={site} onPaid={() => set({ paid: true })} />,
  },
  { ...deposit, shown: isOwed, required: true as const },
  {
    ...vouchers,
    section: '',
    label: '首批打款凭证',
    key: 'first',
    uploader: FirstUpload,
    shown: () => isOne(site.isNewCreate),
    required: '请上传首批打款凭证',
  },
];

/** Told after what is missing for the store itself. */
const unproven: Check<Vouchers> = [
  values => isOwed(values) && isOffline(values) && !values.deposit.length,
  '请上传装修押金打款凭证',
];

const Intro = ({ site, paid }: { site: Construction; paid: boolean }) => (
  <Card>
    <Text style={[s.fSize(14), s.lh(22), s.color(palette.body)]}>
      尊敬的【{site.custFullName}】，您申请建设澜岳专卖店【{site.specialShopName}-
      {site.specialShopKdvCode}】已进入广告公司设计效果图环节
      <Text style={s.color(palette.accent)}>
        请上传{!paid && '装修押金支付凭证、'}首批款打款凭证
      </Text>
    </Text>
  </Card>
);

const ids = (items: UploadItem[]) => items.map(({ id }) => id);

export interface Params {
  id: Id;
  sourceUrl: Construction;
}

/** What a dealer hands in for a specialty store that is being built: proofs of what it has paid. */
export default function SpecialtyTodo() {
  const { id, sourceUrl } = useParams<Params>();
  const site = sourceUrl as Construction;
  return (
    <FormScreen<Vouchers, string>
      title="待办详情"
      load={async () => ({
        paid: !asksDeposit(site) || (await isDepositPaid(site)),
        payMethod: ways.offline,
        deposit: [],
        first: [],
      })}
      header={({ paid }) => <Intro site={site} paid={paid} />}
      fields={fieldsFor(site)}
      checks={[unproven]}
      send={({ deposit, first, payMethod }) =>
        ask(
          api.custShop_saveSpecialShopFilesnd_POST,
          {
            id,
            specialShopCheckId: site.checkId,
            payMethod,
            specialDepositAttachs: ids(deposit),
            specialFirstAttachs: ids(first),
            isShowDeposit: site.isShowDeposit,
            isNewCreate: site.isNewCreate,
          },
          { ok: [1] },
        )
      }
      done={said => said || '提交成功'}
      lookAt={{ name: '待办', route: 'InHandList' }}
    />
  );
}
