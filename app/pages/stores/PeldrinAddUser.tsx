import { sessionPage, useParams, WebPage } from '../../ComponentLibrary';

/** Somebody who may buy, as the terminal system knows them. */
export default function PeldrinAddUser() {
  const { mydata = '' } = useParams<'PeldrinAddUser'>();
  return (
    <WebPage
      title="意向用户"
      url={() => sessionPage('addUser', { mydata, type: 'view', isApp: 'true' })}
    />
  );
}
