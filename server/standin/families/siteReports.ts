import { isWithin } from '../dates';
import { main, page } from '../kit';
import { customerOf } from '../world/accounts';
import { regionOf } from '../world/regions';
import {
  channelTypes,
  marketers,
  reportOf,
  type SiteReport,
  saveSiteReport,
} from '../world/siteReports';

/** A report with the names for all its codes. */
function reportRecord({ id, sent, code, process }: SiteReport) {
  const kind = channelTypes.find(channelType => `${channelType.code}` === `${sent.channelType}`);
  const marketer = marketers.find(({ account }) => account === sent.marketerId);
  return {
    ...sent,
    id,
    intentionCode: code,
    process,
    channelTypeName: kind?.name,
    channel2TypeName: kind?.children.find(child => `${child.code}` === `${sent.channel2Type}`)
      ?.name,
    ...regionOf(sent.regionId),
    marketerId: marketer?.id,
    marketerName: marketer?.concact,
  };
}

export const siteReportFamily = main({
  'GET /engineeringReport/getChannelTypeItems.nd': () => ({ data: channelTypes }),
  'GET /engineeringReport/getCustMarketerList.nd': () => ({ data: marketers }),
  'GET /engineeringReport/getCustLegalPerson.nd': ({ world, account }) => ({
    data: { legalPerson: customerOf(world, account).legalPerson, telephone: '13800000001' },
  }),
  'GET /engineeringReport/getEngineeringReportInfo.nd': ({ world, account, fields }) => ({
    data: reportRecord(reportOf(world, account.customerId, fields.engineeringReportId)),
  }),
  'POST /engineeringReport/getEngineeringReportListForMobile.nd': context => {
    const { world, account, fields } = context;
    const groups = `${fields.matklList || ''}`.split(',').filter(Boolean);
    const reports = world.siteReports.filter(
      ({ customerId, sent, code, created }) =>
        customerId === account.customerId &&
        `${sent.orderName}${code}`.includes(fields.orderName ?? '') &&
        isWithin(created, fields.createStartTime, fields.createEndTime) &&
        (!groups.length ||
          sent.matklList.some(({ matklId }: { matklId: number }) =>
            world.materialGroups.some(
              group => group.id === Number(matklId) && groups.includes(group.code),
            ),
          )),
    );
    const { list, totalRows } = page(reports, fields);
    return {
      data: {
        totalRows,
        content: list.map(({ id, code, status, creator, created, sent }) => ({
          id,
          orderName: sent.orderName,
          status,
          tradeCompany: '青岛营销中心',
          intentionCode: code,
          creator,
          createdDate: created,
          matklList: sent.matklList,
        })),
      },
    };
  },
  'POST /engineeringReport/saveOrSendPWXEngineeringReport.nd': ({ world, account, fields }) => {
    saveSiteReport(world, account.customerId, account.userName, fields);
    return {};
  },
});
