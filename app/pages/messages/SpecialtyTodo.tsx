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
import { type Construction, isDepositPaid, needsDeposit, PaymentWatch, pay } from './todos/deposit';

const paymentMethods = { online: 1, offline: 2 };

interface Vouchers {
  /** No deposit for the decoration has to be paid. */
  paid: boolean;
  payMethod: number;
  /** The bank's page was opened. */
  opened?: boolean;
  deposit: UploadItem[];
  first: UploadItem[];
}

const DepositUpload = (props: object) => <FileUploadZmddb {...props} fileType="deposit" />;
const FirstUpload = (props: object) => <FileUploadZmddb {...props} fileType="first" />;

const uploadField = {
  kind: 'photos',
  max: Number.POSITIVE_INFINITY,
  note: '注：上传图片任意格式，附件大小不超过30M',
} as const;
const depositField = {
  ...uploadField,
  label: '打款凭证',
  key: 'deposit',
  uploader: DepositUpload,
} as const;

const isDepositDue = ({ paid }: Vouchers) => !paid;
const isOffline = ({ payMethod }: Vouchers) => payMethod === paymentMethods.offline;

const fieldsFor = (site: Construction): Field<Vouchers>[] => [
  {
    key: 'paid',
    kind: 'block',
    shown: ({ paid }) => paid && needsDeposit(site),
    draw: () => <Facts rows={[['装修押金打款方式', '线上打款支付', { colour: palette.accent }]]} />,
  },
  {
    label: '装修押金打款方式',
    key: 'payMethod',
    kind: 'custom',
    required: '请选择装修押金打款方式',
    shown: isDepositDue,
    draw(values, set) {
      const offline = isOffline(values);
      async function payOnline() {
        set({ payMethod: paymentMethods.online });
        set((await pay(site)) ? { paid: true } : { opened: true });
      }
      return (
        <View style={[s.udr, s.uje, { gap: 12 }]}>
          <Tick
            role="radio"
            on={offline}
            label="线下打款"
            onPress={() => set({ payMethod: paymentMethods.offline })}
          />
          <Tick role="radio" on={!offline} label="线上打款" onPress={payOnline} />
        </View>
      );
    },
  },
  {
    key: 'opened',
    kind: 'block',
    shown: values => isDepositDue(values) && values.opened,
    draw: (_, set) => <PaymentWatch site={site} onPaid={() => set({ paid: true })} />,
  },
  { ...depositField, shown: isDepositDue, required: true as const },
  {
    ...uploadField,
    section: '',
    label: '首批打款凭证',
    key: 'first',
    uploader: FirstUpload,
    shown: () => isOne(site.isNewCreate),
    required: '请上传首批打款凭证',
  },
];

/** Checked last, so that its message comes after those about missing fields. */
const missingDepositVoucher: Check<Vouchers> = [
  values => isDepositDue(values) && isOffline(values) && !values.deposit.length,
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

const idsOf = (items: UploadItem[]) => items.map(({ id }) => id);

export interface Params {
  id: Id;
  sourceUrl: Construction;
}

/** Form to upload payment vouchers for a specialty store that is being built. */
export default function SpecialtyTodo() {
  const { id, sourceUrl } = useParams<Params>();
  const site = sourceUrl as Construction;
  return (
    <FormScreen<Vouchers, string>
      title="待办详情"
      load={async () => ({
        paid: !needsDeposit(site) || (await isDepositPaid(site)),
        payMethod: paymentMethods.offline,
        deposit: [],
        first: [],
      })}
      header={({ paid }) => <Intro site={site} paid={paid} />}
      fields={fieldsFor(site)}
      checks={[missingDepositVoucher]}
      send={({ deposit, first, payMethod }) =>
        ask(
          api.custShop_saveSpecialShopFilesnd_POST,
          {
            id,
            specialShopCheckId: site.checkId,
            payMethod,
            specialDepositAttachs: idsOf(deposit),
            specialFirstAttachs: idsOf(first),
            isShowDeposit: site.isShowDeposit,
            isNewCreate: site.isNewCreate,
          },
          { ok: [1] },
        )
      }
      done={message => message || '提交成功'}
      lookAt={{ name: '待办', route: 'InHandList' }}
    />
  );
}
