import { SealingPage, useParams } from '../../ComponentLibrary';

const titles: Record<string, string> = { zcdz: '政策电子签章', zc: '政策核对单签章' };

/** The page on which statements of the finance platform are sealed. */
export default function Signature() {
  const { type = '', uri } = useParams<'Signature'>();
  return <SealingPage title={titles[type] ?? '资金电子签章'} url={uri} />;
}
