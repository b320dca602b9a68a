import { Card, DetailScreen, Facts } from '../../ComponentLibrary';
import { usePromotion } from './promotion';

/** The distributors that a promotion is for. */
export default function MarketingDistributor() {
  return (
    <DetailScreen title="参与分销商" load={usePromotion()}>
      {({ custDtoList = [] }) =>
        custDtoList.map(({ custInfoName, channelName }, index) => (
          <Card key={index} title={custInfoName}>
            <Facts small rows={[['渠道范围：', channelName]]} />
          </Card>
        ))
      }
    </DetailScreen>
  );
}
