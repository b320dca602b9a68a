import {
  type Context,
  dms,
  main,
  mall,
  refuse,
  relayed,
  terminal,
  terminalAnswer,
  terminalPaths,
} from '../kit';
import { storeFile } from './uploads';

/** Decodes a picture that was sent as Base64, with or without "data:" in front. */
function decodePicture(text: unknown): Blob {
  const [, data] = String(text).split(';base64,');
  if (!data) refuse('图片格式不正确');
  return new Blob([Buffer.from(data, 'base64')], { type: 'image/jpeg' });
}

const storePicture = (context: Pick<Context, 'world' | 'origin'>, text: unknown) =>
  storeFile(context, decodePicture(text));

const fileName = (file: unknown, fallback: string) => (file instanceof File ? file.name : fallback);

/** Pictures with fewer bytes count as too dark. */
const minimumSize = 1000;

/** Stores a photo or a signature of a store inspection. */
function storeInspectionPhoto(context: Context) {
  const { businessId, url } = storePicture(context, context.fields.file);
  return terminalAnswer({ id: businessId, fileMapperPath: url });
}

/** Uploads to the other back ends. */
export const fileFamily = [
  ...main({
    'POST /kdv/basis-rest/specialUploadFile.nd': context => {
      const { businessId } = storePicture(context, context.fields.file);
      return { flag: 1, id: businessId };
    },
    'POST /kdv/basis-rest/uploadOssFileForMobile.nd': context => {
      const { file } = context.fields;
      const type = file instanceof Blob && file.type.startsWith('video/') ? 'video' : 'image';
      return { data: { success: 1, msg: storeFile(context, file).url, type } };
    },
  }),
  ...dms({
    uploadAttachment: context => {
      const { businessId, url } = storeFile(context, context.fields.file);
      const fileRealName = fileName(context.fields.file, '附件.jpg');
      return { data: [{ id: businessId, fileMapperPath: url, fileRealName }] };
    },
  }),
  ...terminalPaths({ 'POST /app/file/uploadQvz.do': storeInspectionPhoto }),
  ...relayed({
    uploadSingleFileByQvz: context => {
      const { businessId, url } = storePicture(context, context.fields.file);
      return { code: 200, data: { fileName: `${businessId}.jpg`, url } };
    },
  }),
  ...terminal({
    uploadQvz: storeInspectionPhoto,
    recognizeStoreCheckIn: ({ world, fields }) => {
      const photo = world.files.get(`${fields.id}`);
      const isDark = photo instanceof Blob && photo.size < minimumSize;
      return terminalAnswer(isDark ? '未识别到门头' : '');
    },
  }),
  ...mall({
    velmoraApiUploadBase64: context => ({
      data: storePicture(context, context.fields.data?.data).url.replace(/^https?:/, ''),
    }),
  }),
];
