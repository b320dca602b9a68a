import { badgesOf, money } from '../../ComponentLibrary';
import { CancelLine } from './maker/CancelLine';
import { agreedFacts, basics, receiver } from './maker/facts';
import { MakerOrderPage, specsOf } from './maker/MakerOrderPage';

/** An order for a project, whose price is settled once that is completed. */
export default function EOrderDetail() {
  return (
    <MakerOrderPage
      directBy={['502004']}
      basics={basics}
      line={(line, order) => ({
        badges: [
          Number(line.freeDelivery) === 1 && '免运费',
          ...badgesOf(line.productLabel, ['翎澈']),
        ],
        specs: [...specsOf(line), line.batch && `批次${line.batch}`],
        notes: [line.priceGroupName, `竣工后补差金额:￥${money(line.diffentPrice)}`],
        action: <CancelLine line={line} order={order} />,
      })}
      receiver={receiver}
      others={agreedFacts}
    />
  );
}
