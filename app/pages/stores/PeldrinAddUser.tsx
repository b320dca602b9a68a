import { sessionPage, useParams, WebPage } from '../../ComponentLibrary';

/** Somebody who may buy, as the terminal system knows them. */
export default function PeldrinAddUser() {
  const { mydata = '' } = useParams<{ mydata: string }>();
  return <WebPage url={() => sessionPage('addUser', { mydata, type: 'view', isApp: 'true' })} />;
}
