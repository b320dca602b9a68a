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

const others = '目前APP中只能查看待办，请到小程序或者电脑端处理';

/** What can only be done elsewhere. */
export async function tellWhere({ title }: ToDo): Promise<MessageTarget> {
  await notice(title === '政策核对合并单' ? '请前往PC端操作' : others);
  return 'shown';
}

/** The page on which a contract is signed, or looked at. */
export async function contract({ id }: ToDo, done: boolean): Promise<MessageTarget> {
  const uri: string | undefined = await ask(api.task_linknd_GET, {
    id,
    type: done ? 'docView' : 'docDetail',
    returnUrl: 'Contractissigned',
  });
  if (!uri) return undefined;
  const inApp = { route: 'Contractissigned', params: { uri } } as const;
  return (await openExternalPage(uri, () => inApp)) ?? 'shown';
}

/** Opens the sign-in to a store visit; if that store isn't nearby, the list of visits. */
export async function clockIn({ sourceId, orgName }: ToDo): Promise<MessageTarget> {
  if (!sourceId) throw new ShownError('当前门店无法打卡');
  const here = await getPosition('读取定位权限，用于门店打卡');
  const [shop] = await storesAround(here, { name: orgName });
  return shop ? { route: 'Newclock', params: { shop } } : { route: 'Clockin' };
}

/** "7,42": the second is the visit. */
export function visit({ sourceId }: ToDo): MessageTarget {
  const [, id, ...more] = `${sourceId ?? ''}`.split(',');
  return id === undefined || more.length
    ? { route: 'Clockin' }
    : { route: 'ClockinDetail', params: { id } };
}
