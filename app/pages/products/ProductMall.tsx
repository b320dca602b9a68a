import { Catalogue } from '../../business/catalogue/Catalogue';
import { MallHeader } from '../../business/catalogue/MallHeader';

/** The catalogue, where dealers start to buy. */
export default function ProductMall() {
  return <Catalogue header={<MallHeader />} />;
}
