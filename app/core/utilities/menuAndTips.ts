import { type FrontMessage, type ServerMenuItem, session, useStoreState } from '../store';

const frontMessages = () => {
  const { msgList } = session();
  return (msgList && 'list' in msgList && msgList.list) || [];
};

/** The lines of a tip from the back end, by its id. */
export const getMsgInfo = (id: string | number): string[] | undefined =>
  frontMessages()
    .find(message => String(message.id) === String(id))
    ?.msgDesc?.split('</br>');

/** The text of a tip, in whose lines back ends write "</br>". */
export const tipText = (message?: Pick<FrontMessage, 'msgDesc'>): string =>
  message?.msgDesc?.replaceAll('</br>', '\n') ?? '';

/** A tip by its code, as the back end sent it. */
export const getMsgInfoNew = (code: string) =>
  frontMessages().find(({ msgCode }) => String(msgCode) === code);

// After signing out, the menu is an empty text.
const sectionsOf = ({ controlMenu }: ReturnType<typeof session>): ServerMenuItem[] =>
  controlMenu ? (controlMenu.list ?? []) : [];

/** The top level of the menu, which also contains the rights of the user. */
export const menuSections = () => sectionsOf(session());

/** The same for components: after a sign-in the menu arrives later than the session. */
export const useMenuSections = () => sectionsOf(useStoreState(state => state.userModel));

/** Whether the menu of the user has an entry with this name, or one whose address contains this text. */
export const verifyExtent = ({ sourceName, url }: Pick<ServerMenuItem, 'sourceName' | 'url'>) =>
  menuSections()
    .filter(section => Number(section.level) === 0)
    .flatMap(section => section.subMenuList ?? [])
    .some(
      entry =>
        (!!sourceName && entry.sourceName === sourceName) || (!!url && !!entry.url?.includes(url)),
    );
