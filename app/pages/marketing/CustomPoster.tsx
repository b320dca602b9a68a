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
import { type PosterParams, savePoster, useReturnPoster } from './posters/poster';

interface PosterForm {
  pictures: UploadItem[];
}

const UploaderWithSample = (props: UploaderProps) => (
  <FileUploadZmd
    {...props}
    sampleImg={!!settings.posterSample}
    sampleUri={settings.posterSample}
    sampleTitle="模板预览"
    imageViewer={url => void showImages([url], 0, savePoster)}
  />
);

const missingMessage = '请上传海报';

const pictureField: Field<PosterForm> = {
  kind: 'photos',
  key: 'pictures',
  label: '上传海报',
  uploader: UploaderWithSample,
  max: 1,
  required: missingMessage,
  note: '使用说明：请下载样例结合活动进行修改，但小程序码的位置请勿改动',
};

/** Form for the store's own poster, which is made from a sample. */
export default function CustomPoster() {
  const { poster = '', attachmentId = '', id } = useParams<PosterParams>();
  const returnPoster = useReturnPoster();

  async function openPreview(values: PosterForm) {
    await check(values, [need('pictures', missingMessage)]);
    NavigationService.navigate('TemplatePolicyDetails', {
      title: '海报模板自定义',
      showButton: false,
      imgUrl: values.pictures[0]?.path,
      id,
    });
  }
  return (
    <FormScreen<PosterForm>
      title="自定义海报"
      initial={{ pictures: poster ? [{ path: poster, businessId: attachmentId }] : [] }}
      fields={[pictureField]}
      next={({ pictures: [upload] }) =>
        returnPoster({ poster: upload?.path, attachmentId: upload?.businessId })
      }
      bar={(values, _, submit) => (
        <BottomBar>
          <Pill
            plain
            waitsForUploads
            label="预览海报"
            onPress={() => openPreview(values)}
            style={s.uf1}
          />
          <Pill label="确认使用" onPress={submit} style={s.uf1} />
        </BottomBar>
      )}
    />
  );
}
