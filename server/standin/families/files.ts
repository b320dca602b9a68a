import { type Context, dms, inspection, main, mall, refuse, terminal } from '../kit';
import { store } from './uploads';

/** Pictures that travel as Base64 text, with or without "data:" before them. */
function drawn(text: unknown): Blob {
  const [, data] = String(text).split(';base64,');
  if (!data) refuse('图片格式不正确');
  return new Blob([Buffer.from(data, 'base64')], { type: 'image/jpeg' });
}

const keep = (ask: Pick<Context, 'world' | 'origin'>, text: unknown) => store(ask, drawn(text));

const named = (file: unknown, otherwise: string) => (file instanceof File ? file.name : otherwise);

/** A picture with fewer bytes counts as too dark. */
const dim = 1000;

/** A photo or signature of a store inspection. */
function inspected(ask: Context) {
  const { businessId, url } = keep(ask, ask.fields.file);
  return { success: true, returnData: { id: businessId, fileMapperPath: url } };
}

/** File requests of the back ends beside the main one. */
export const fileFamily = [
  ...main({
    'POST /kdv/basis-rest/specialUploadFile.nd': ask => {
      const { businessId } = keep(ask, ask.fields.file);
      return { flag: 1, id: businessId };
    },
    'POST /kdv/basis-rest/uploadOssFileForMobile.nd': ask => {
      const { file } = ask.fields;
      const type = file instanceof Blob && file.type.startsWith('video/') ? 'video' : 'image';
      return { data: { success: 1, msg: store(ask, file).url, type } };
    },
  }),
  ...dms({
    uploadAttachment: ask => {
      const { businessId, url } = store(ask, ask.fields.file);
      const fileRealName = named(ask.fields.file, '附件.jpg');
      return { data: [{ id: businessId, fileMapperPath: url, fileRealName }] };
    },
  }),
  ...inspection({ 'POST /app/file/uploadQvz.do': inspected }),
  ...terminal({
    uploadQvz: inspected,
    uploadSingleFileByQvz: ask => {
      const { businessId, url } = keep(ask, ask.fields.file);
      return { code: 200, data: { fileName: `${businessId}.jpg`, url } };
    },
    recognizeStoreCheckIn: ({ world, fields }) => {
      const photo = world.files.get(`${fields.id}`);
      return { returnData: photo instanceof Blob && photo.size < dim ? '未识别到门头' : '' };
    },
  }),
  ...mall({
    velmoraApiUploadBase64: ask => ({
      data: keep(ask, ask.fields.data?.data).url.replace(/^https?:/, ''),
    }),
  }),
];
