import { Page, PictureBar, useParams, WebContent } from '../../ComponentLibrary';

/** The receipt for an end user, which can be shared. */
export default function ElectronicReceipt() {
  const { url = '' } = useParams<'ElectronicReceipt'>();
  return (
    <Page title="电子小票">
      <WebContent url={url} />
      <PictureBar url={url} />
    </Page>
  );
}
