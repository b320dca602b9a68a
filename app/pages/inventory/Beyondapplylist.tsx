import { MainApiClient as api, pages } from '../../api';
import type { ShareApplication } from '../../api/records/agedStock';
import { Card, dayOf, ListScreen, NavigationService, SmallPrintRow } from '../../ComponentLibrary';

export const dateWithSlashes = (date?: string) => dayOf(date, 'YYYY/MM/DD');

/** The dealer's applications to share stock, with their status. */
export default function Beyondapplylist() {
  return (
    <ListScreen<ShareApplication>
      title="共享申请明细"
      load={(_, pageNo) =>
        pages(api.exceedStockList_applyFlowLoghtm_POST, {
          applyNo: '',
          dateStart: '',
          dateEnd: '',
          pageNo,
          pageSize: 10,
        })
      }
      keyOf={({ applyNo }) => applyNo}
      row={application => (
        <Card
          title={application.applyNo}
          right={application.statusName}
          onPress={() => NavigationService.navigate('Beyonddetails', { data: application })}
        >
          <SmallPrintRow
            left={application.theme}
            right={dateWithSlashes(application.createdDate)}
          />
        </Card>
      )}
      reloadOn="focus"
      empty="空白页订单"
    />
  );
}
