import { Catalogue } from '../../business/catalogue/Catalogue';
import { MallHeader } from '../../business/catalogue/MallHeader';

/** Where buying begins. */
export default function ProductMall() {
  return <Catalogue header={<MallHeader />} />;
}
