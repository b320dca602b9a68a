import { useParams, WebPage } from '../../ComponentLibrary';

/** The invoice of a fee document. */
export default function ViewInvoice() {
  const { url } = useParams<{ url: string }>();
  return <WebPage title="查看发票" url={url} />;
}
