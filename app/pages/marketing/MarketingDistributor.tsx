import { Card, DetailScreen, Facts } from '../../ComponentLibrary';
import { usePromotion } from './promotion';

/** The distributors for whom a promotion is. */
export default function MarketingDistributor() {
  return (
    <DetailScreen title="参与分销商" load={usePromotion()}>
      {({ custDtoList = [] }) =>
        custDtoList.map(({ custInfoName, channelName }, place) => (
          <Card key={place} title={custInfoName}>
            <Facts small rows={[['渠道范围：', channelName]]} />
          </Card>
        ))
      }
    </DetailScreen>
  );
}
