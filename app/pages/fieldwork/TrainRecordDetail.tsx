import { terminal } from '../../api';
import type { Id } from '../../api/records/common';
import type { GivenTrainingDetail } from '../../api/records/trainings';
import { Card, DetailScreen, Facts, Pictures, useParams } from '../../ComponentLibrary';

async function loadTraining(id?: Id): Promise<GivenTrainingDetail> {
  const query = { loginType: 'CS', id };
  const { returnData = [] } = await terminal('getTrainingRecordDeailsApp', query);
  return returnData[0] ?? {};
}

export default function TrainRecordDetail() {
  const { id } = useParams<'TrainRecordDetail'>();
  return (
    <DetailScreen title="培训记录详情" load={() => loadTraining(id)}>
      {({ IMG1, IMG2, IMG3, ...record }) => {
        const photos = [IMG1, IMG2, IMG3].filter(photo => !!photo) as string[];
        return (
          <>
            <Card title="培训信息">
              <Facts
                rows={[
                  ['培训讲师：', record.trainerName],
                  ['培训主题：', record.title],
                  ['培训类型：', record.type],
                  ['培训时间：', record.trainingDate],
                  ['签到时间：', record.beginTime],
                  ['签退时间：', record.endTime],
                  ['培训对象：', record.trainingObject],
                  ['培训人数：', record.peopleNum],
                  ['培训地址：', record.submitAddress],
                ]}
              />
            </Card>
            {photos.length > 0 && (
              <Card title="照片">
                <Pictures urls={photos} />
              </Card>
            )}
          </>
        );
      }}
    </DetailScreen>
  );
}
