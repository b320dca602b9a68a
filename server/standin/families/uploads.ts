import { type Context, main, mainOpen, refuse } from '../kit';
import { picture, svg, text } from '../picture';
import type { World } from '../world';

export const fileAt = (origin: string, id: unknown) => `${origin}/kdvapi/file/${id}`;

/** Stores a file, and returns its id and address. */
export function storeFile({ world, origin }: Pick<Context, 'world' | 'origin'>, file: unknown) {
  if (!file) refuse('请选择文件');
  const businessId = `${world.nextId()}`;
  world.files.set(businessId, file instanceof Blob ? file : 'text');
  return { flag: true, businessId, url: fileAt(origin, businessId) };
}

const upload = (context: Pick<Context, 'world' | 'origin' | 'fields'>) =>
  storeFile(context, context.fields.file1 ?? context.fields.file);

function fileResponse({ files }: World, id: string) {
  const file = files.get(id);
  if (file instanceof Blob) return new Response(file);
  return file
    ? picture(svg(200, 200, '#dfe8e8', text('图片', 28, '#6b8080')))
    : refuse('文件不存在');
}

export const uploadFamily = [
  ...main({
    'POST /comm/method=uploadFile.nd': upload,
    'POST /comm/method=uploadFile.nd_1681813267536': upload,
    'POST /comm/uploadFileNew.nd': upload,
    'POST /comm/analysisCode.nd': () => refuse('未识别到二维码'),
  }),
  ...mainOpen({
    'POST /comm/method=uploadFile.api': upload,
    'GET /file/{businessId}': ({ world, fields }) => fileResponse(world, fields.businessId),
    'GET /comm/showUpload.nd': ({ world, fields }) => fileResponse(world, fields.pathInfo),
  }),
];
