import { View } from 'react-native';
import { ask, StoreInspectionClient as terminalApi } from '../../api';
import type { Id } from '../../api/records/common';
import type { VisitDetail, VisitResult } from '../../api/records/visits';
import {
  Card,
  DetailScreen,
  Facts,
  IconSvg,
  ifNotRefused,
  momentOf,
  Pictures,
  palette,
  AtomicStyles as s,
  Text,
  useParams,
} from '../../ComponentLibrary';
import { Thumbnail } from '../../components/screen/Pictures';

const groups = {
  doorImg: '门头状态',
  boothImg: '展台状态',
  sampleImg: '样机状态',
  healthImg: '门店状态',
  staffImg: '员工状态',
};

/** Adds a random parameter, so that no cached copy is shown. */
const uncached = (url: string) => `${url}${url.includes('?') ? '&' : '?'}t=${Math.random()}`;

/** The visit's photos in the order of its fields, each with its group. */
const photosOf = (visit: VisitDetail) =>
  Object.entries(visit).flatMap(([field, value]) => {
    const group = Object.entries(groups).find(([key]) => field.includes(key))?.[1];
    return group && typeof value === 'string' && value ? [{ group, url: uncached(value) }] : [];
  });

async function load(id: Id) {
  const [visit = {}, result = {}]: [VisitDetail?, VisitResult?] = await Promise.all([
    ask(terminalApi.app_nearStores_getInspectionDetailByIddo_GET, { id }),
    ifNotRefused(ask(terminalApi.app_storeCheck_findDetailByInspectIddo_POST, { id })),
  ]);
  const solutionPhotos = (result.storeProPlanModel?.imgList ?? []).flatMap(({ imgName }) =>
    imgName ? uncached(imgName) : [],
  );
  return { visit, result, photos: photosOf(visit), solutionPhotos };
}

interface Photo {
  group: string;
  url: string;
}

/** Photos by group. Pressing one opens a viewer with all photos. */
function Photos({ of }: { of: Photo[] }) {
  const urls = of.map(({ url }) => url);
  return (
    <View style={[s.udr, s.uWrap, { gap: 12 }]}>
      {Object.values(groups).map(group => {
        const indexes = of.flatMap((photo, index) => (photo.group === group ? [index] : []));
        return (
          indexes.length > 0 && (
            <View key={group}>
              <Text style={[s.mb(6), s.fSize(13), s.color(palette.muted)]}>{group}</Text>
              <View style={[s.udr, { gap: 8 }]}>
                {indexes.map(index => (
                  <Thumbnail key={index} urls={urls} index={index} />
                ))}
              </View>
            </View>
          )
        );
      })}
    </View>
  );
}

const resultTexts: Record<string, string> = { T: '合格', F: '不合格' };

/** A visit to a store with its photos, the failed checks, and how they were solved. */
export default function ClockinDetail() {
  const { id = '' } = useParams<'ClockinDetail'>();
  return (
    <DetailScreen title="打卡详情" load={() => load(id)}>
      {({ visit, result, photos, solutionPhotos }) => {
        const { storeProComplaintModel: problem, storeProPlanModel: solution } = result;
        const { listStandard = [] } = result;
        return (
          <>
            <Card title="基本信息">
              <Facts
                rows={[
                  ['门店名称', visit.storeName],
                  ['门店地址', visit.storeAddress],
                  ['巡店位置', visit.submiterAddress],
                  ['巡店时间', momentOf(visit.addTime)],
                  ['巡店人员', visit.userName],
                  ['巡检信息', resultTexts[result.checkResult ?? '']],
                  ['检查时间', result.checkTime],
                  ['纠错状态', visit.recoveryStatus, { when: visit.recoveryStatus }],
                  ['修正地址', visit.recoveryAddress, { when: visit.recoveryAddress }],
                  ['备注说明', visit.mem],
                ]}
              />
            </Card>
            {photos.length > 0 && (
              <Card title="状态图片">
                <Photos of={photos} />
              </Card>
            )}
            <Card title="检查结果明细">
              {listStandard.map(({ contentRead = '', ispass }, index) => (
                <View key={index} style={[s.udr, s.uac, s.ptb(6)]}>
                  <Text style={[s.uf1, s.fSize(14), s.lh(20), s.color(palette.body)]}>
                    {index + 1}. {contentRead.replace(/\s/g, '')}
                  </Text>
                  <IconSvg
                    type={`check_result_${ispass === 'T'}`}
                    width={18}
                    height={18}
                    style={s.ml(8)}
                  />
                </View>
              ))}
              {!listStandard.length && (
                <Text style={[s.ptb(16), s.utxc, s.fSize(13), s.color('#AAA')]}>暂无数据</Text>
              )}
            </Card>
            {problem && (
              <Card title="问题转办">
                <Facts
                  rows={[
                    ['问题分类', problem.proType],
                    ['问题描述', problem.proContent],
                    ['创建人', problem.creatorName],
                    ['责任人', problem.dutyUserName],
                  ]}
                />
              </Card>
            )}
            {solution && (
              <Card title="解决方案">
                <Text style={[s.fSize(13), s.color(palette.muted)]}>整改图片</Text>
                <Pictures urls={solutionPhotos} />
                <Facts
                  rows={[
                    ['创建人', solution.creatorName],
                    ['创建时间', solution.createDate],
                    ['备注', solution.planConent],
                  ]}
                />
              </Card>
            )}
          </>
        );
      }}
    </DetailScreen>
  );
}
