import {
  BottomBar,
  check,
  type Field,
  FileUploadZmd,
  FormScreen,
  NavigationService,
  need,
  Pill,
  AtomicStyles as s,
  showImages,
  type UploadItem,
  useParams,
} from '../../ComponentLibrary';
import type { UploaderProps } from '../../components/upload/Uploader';
import { settings } from '../../core/settings';
import { keepPoster, type PosterFlow, useChoosing } from './posters/flow';

interface PosterForm {
  pictures: UploadItem[];
}

const WithSample = (props: UploaderProps) => (
  <FileUploadZmd
    {...props}
    sampleImg={!!settings.posterSample}
    sampleUri={settings.posterSample}
    sampleTitle="模板预览"
    imageViewer={address => void showImages([address], 0, keepPoster)}
  />
);

const missing = '请上传海报';

const picture: Field<PosterForm> = {
  kind: 'photos',
  key: 'pictures',
  label: '上传海报',
  uploader: WithSample,
  max: 1,
  required: missing,
  note: '使用说明：请下载样例结合活动进行修改，但小程序码的位置请勿改动',
};

/** A store puts up a poster of its own, made from the sample. */
export default function CustomPoster() {
  const { poster = '', attachmentId = '', id } = useParams<PosterFlow>();
  const choose = useChoosing();

  async function preview(own: PosterForm) {
    await check(own, [need('pictures', missing)]);
    NavigationService.navigate('TemplatePolicyDetails', {
      title: '海报模板自定义',
      showButton: false,
      imgUrl: own.pictures[0]?.path,
      id,
    });
  }
  return (
    <FormScreen<PosterForm>
      title="自定义海报"
      initial={{ pictures: poster ? [{ path: poster, businessId: attachmentId }] : [] }}
      fields={[picture]}
      next={({ pictures: [own] }) => choose({ poster: own?.path, attachmentId: own?.businessId })}
      bar={(own, _, use) => (
        <BottomBar>
          <Pill plain waits label="预览海报" onPress={() => preview(own)} style={s.uf1} />
          <Pill label="确认使用" onPress={use} style={s.uf1} />
        </BottomBar>
      )}
    />
  );
}
