import { terminal } from '../../api';
import {
  type Field,
  FileUploadZmd,
  FormScreen,
  type UploadItem,
  useParams,
} from '../../ComponentLibrary';
import { fileIds } from './attachments';

interface Feedback {
  site: UploadItem[];
  invoice: UploadItem[];
}

/** Label of activities in a rented venue. Only these have an invoice. */
const rentedVenueLabel = '14925767647';

const photos = {
  kind: 'photos',
  uploader: FileUploadZmd,
  max: 5,
  note: '注：上传图片任意格式，附件大小不超过20M',
} as const;

/** Form in which a store sends photos of an activity, and the invoice for its venue. */
export default function ActivityFeedback() {
  const { id, activityLabelId } = useParams<'ActivityFeedback'>();
  const fields: Field<Feedback>[] = [
    { ...photos, key: 'site', label: '上传现场照片', required: '请上传现场照片' },
    {
      ...photos,
      key: 'invoice',
      label: '场地发票',
      required: '请上传场地发票',
      shown: () => `${activityLabelId}` === rentedVenueLabel,
    },
  ];
  return (
    <FormScreen<Feedback>
      title="活动反馈"
      fields={fields}
      initial={{ site: [], invoice: [] }}
      sendLabel="确认提交"
      send={({ site, invoice }) =>
        terminal('feedback', {
          id,
          activityPic: fileIds(site).join(),
          invoicePic: fileIds(invoice).join(),
        })
      }
      done="反馈成功"
      lookAt={{ name: '专卖店活动', route: 'SpecialtyMarketActivity' }}
    />
  );
}
