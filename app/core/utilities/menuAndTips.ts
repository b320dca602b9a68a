import { type ServerMenuItem, session, useStoreState } from '../store';

const frontMessages = () => {
  const { msgList } = session();
  return (msgList && 'list' in msgList && msgList.list) || [];
};

/** A tip of the back end by its id, line by line. */
export const getMsgInfo = (id: string | number): string[] | undefined =>
  frontMessages()
    .find(message => String(message.id) === String(id))
    ?.msgDesc?.split('</br>');

/** The same by its code, as it was sent. */
export const getMsgInfoNew = (code: string) =>
  frontMessages().find(({ msgCode }) => String(msgCode) === code);

// The menu is an empty text after a sign-out.
const sectionsOf = ({ controlMenu }: ReturnType<typeof session>): ServerMenuItem[] =>
  controlMenu ? (controlMenu.list ?? []) : [];

/** The top of the permission menu, as the sign-in or the home tab kept it. */
export const menuSections = () => sectionsOf(session());

/** The same for what is drawn from it: after a sign-in the menu arrives later than the session. */
export const useMenuSections = () => sectionsOf(useStoreState(state => state.userModel));

/** Whether the user has a menu entry of this name, or one whose address contains this text. */
export const verifyExtent = ({ sourceName, url }: Pick<ServerMenuItem, 'sourceName' | 'url'>) =>
  menuSections()
    .filter(section => Number(section.level) === 0)
    .flatMap(section => section.subMenuList ?? [])
    .some(
      entry =>
        (!!sourceName && entry.sourceName === sourceName) || (!!url && !!entry.url?.includes(url)),
    );
