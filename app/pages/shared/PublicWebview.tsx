import { useParams, WebPage } from '../../ComponentLibrary';

export interface Params {
  url: string;
  /** Truthy: offers "关闭", which calls `handleCloseGoBack`. */
  showClosecharts?: unknown;
  handleCloseGoBack?: () => void;
  goBack?: () => void;
}

/** Any web page: payments, vouchers, external shops, attachments. */
export default function PublicWebview() {
  const { url, showClosecharts, handleCloseGoBack, goBack } = useParams<Params>();
  return (
    <WebPage
      url={url}
      onBack={goBack}
      onClose={showClosecharts ? () => handleCloseGoBack?.() : undefined}
    />
  );
}
