import { MainApiClient as api, ask } from '../../../api';
import type { ToDo } from '../../../api/records/messages';
import {
  getPosition,
  type MessageTarget,
  notice,
  openExternalPage,
  ShownError,
  storesAround,
} from '../../../ComponentLibrary';

const elsewhereText = '目前APP中只能查看待办，请到小程序或者电脑端处理';

/** For to-dos that can't be done in this app: tells the user where to do them. */
export async function showElsewhere({ title }: ToDo): Promise<MessageTarget> {
  await notice(title === '政策核对合并单' ? '请前往PC端操作' : elsewhereText);
  return 'shown';
}

/** The page on which a contract is signed or viewed. */
export async function contractTarget({ id }: ToDo, isDone: boolean): Promise<MessageTarget> {
  const uri: string | undefined = await ask(api.task_linknd_GET, {
    id,
    type: isDone ? 'docView' : 'docDetail',
    returnUrl: 'Contractissigned',
  });
  if (!uri) return undefined;
  const appPage = { route: 'Contractissigned', params: { uri } } as const;
  return (await openExternalPage(uri, () => appPage)) ?? 'shown';
}

/** The page to check in at a store. If the store isn't nearby, the list of visits. */
export async function clockInTarget({ sourceId, orgName }: ToDo): Promise<MessageTarget> {
  if (!sourceId) throw new ShownError('当前门店无法打卡');
  const position = await getPosition('读取定位权限，用于门店打卡');
  const [shop] = await storesAround(position, { name: orgName });
  return shop ? { route: 'Newclock', params: { shop } } : { route: 'Clockin' };
}

/** The page of a visit. In "7,42", 42 is its id. */
export function visitTarget({ sourceId }: ToDo): MessageTarget {
  const [, id, ...otherParts] = `${sourceId ?? ''}`.split(',');
  return id === undefined || otherParts.length
    ? { route: 'Clockin' }
    : { route: 'ClockinDetail', params: { id } };
}
