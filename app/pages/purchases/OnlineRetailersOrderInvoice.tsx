import { MainApiClient as api, pages } from '../../api';
import type { OnlineInvoice } from '../../api/records/onlineOrders';
import {
  type Action,
  Actions,
  Card,
  Facts,
  ListScreen,
  momentOf,
  openDocument,
  phrase,
  ShownError,
  saveImageToAlbum,
  showImages,
  Tag,
  useParams,
} from '../../ComponentLibrary';
import { isAndroid } from '../../core/PlatformFlags';

const savePicture = (picture: string) => saveImageToAlbum(picture, '读取存储权限，保存发票到本地');

/** On Android, PDFs are passed to other apps, so the button is called "下载". */
const isDownload = ({ qrCodeUrl }: OnlineInvoice) => isAndroid && !qrCodeUrl;

async function show({ qrCodeUrl, pdfUrl = '' }: OnlineInvoice) {
  if (qrCodeUrl) return showImages([qrCodeUrl], 0, savePicture);
  if (!(await openDocument(pdfUrl, '发票.pdf'))) throw new ShownError('发票下载失败');
}

const actions: Action<OnlineInvoice>[] = [
  { label: '下载', when: isDownload, run: show },
  { label: '查看', when: invoice => !isDownload(invoice), run: show },
];

export default function OnlineRetailersOrderInvoice() {
  const { orderCode } = useParams<'OnlineRetailersOrderInvoice'>();
  return (
    <ListScreen<OnlineInvoice>
      title="查看发票"
      load={() => pages(api.zorq_invoicesnd_GET, { orderCode })}
      keyOf={({ invoiceNo }) => invoiceNo}
      row={invoice => (
        <Card
          title={phrase`发票号：${invoice.invoiceNo}`}
          right={<Tag text={invoice.invoiceType} />}
        >
          <Facts small rows={[['开票时间：', momentOf(invoice.invoiceDate)]]} />
          <Actions of={actions} row={invoice} />
        </Card>
      )}
      empty="暂无数据"
    />
  );
}
