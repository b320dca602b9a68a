import { useParams, WebPage } from '../../ComponentLibrary';

/** The invoice of a fee document. */
export default function ViewInvoice() {
  const { url } = useParams<'ViewInvoice'>();
  return <WebPage title="查看发票" url={url} />;
}
