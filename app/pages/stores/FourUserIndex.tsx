import { sessionPage, WebPage } from '../../ComponentLibrary';

/** The terminal system's page for its four types of customers. */
export default function FourUserIndex() {
  return <WebPage title="用户管理" url={() => sessionPage('fourUserIndex')} />;
}
