import { badgesOf, money } from '../../ComponentLibrary';
import { CancelLine } from './maker/CancelLine';
import { agreedFacts, basicFacts, receiverFacts } from './maker/facts';
import { MakerOrderPage, specsOf } from './maker/MakerOrderPage';

/** An order for a building site. Its price is settled once the site is completed. */
export default function EOrderDetail() {
  return (
    <MakerOrderPage
      directMethods={['502004']}
      basicFacts={basicFacts}
      lineDetails={(line, order) => ({
        badges: [
          Number(line.freeDelivery) === 1 && '免运费',
          ...badgesOf(line.productLabel, ['翎澈']),
        ],
        specs: [...specsOf(line), line.batch && `批次${line.batch}`],
        notes: [line.priceGroupName, `竣工后补差金额:￥${money(line.diffentPrice)}`],
        action: <CancelLine line={line} order={order} />,
      })}
      receiverFacts={receiverFacts}
      otherFacts={agreedFacts}
    />
  );
}
