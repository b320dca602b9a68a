import { sessionPage, useParams, WebPage } from '../../ComponentLibrary';

/** The terminal system's page about a potential customer. */
export default function PeldrinAddUser() {
  const { mydata = '' } = useParams<'PeldrinAddUser'>();
  return (
    <WebPage
      title="意向用户"
      url={() => sessionPage('addUser', { mydata, type: 'view', isApp: 'true' })}
    />
  );
}
