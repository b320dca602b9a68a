import { useParams, WebPage } from '../../ComponentLibrary';

/** Where a stock statement is sealed: a page of the sealing service. */
export default function InventoryStatementWebView() {
  const { url } = useParams<{ url: string }>();
  return <WebPage url={url} />;
}
