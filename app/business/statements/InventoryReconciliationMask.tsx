import { Fragment } from 'react';
import { ScrollView } from 'react-native';
import type { OverdueStatement } from '../../api/records/statements';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Text } from '../../core/controls/Text';
import { NavigationService } from '../../core/NavigationService';
import { palette } from '../../core/palette';
import { DialogBox } from '../../core/popups/DialogBox';
import { Mask } from '../../core/popups/Mask';

interface Props {
  visible: boolean;
  list: OverdueStatement[];
  closeMask: () => void;
}

const reminder =
  '注意：根据《统仓统配物流服务合同》规定，从账单发布日起15天内应完成共享仓库存账单确认。如有超15天账单未确认的，将影响共享仓库存正常使用，请先确认账单，谢谢。';

/** After so many days the dealer can only confirm a statement that the branch has sent again. */
const expiryDays = 60;

/** Reminds the user of statements that must be confirmed, and opens their list. */
export const InventoryReconciliationMask = ({ visible, list, closeMask }: Props) => (
  <Mask visible={visible} usepopup maskClosable animationType="fade" onClose={closeMask}>
    <DialogBox
      actions={[
        { label: '取消', onPress: closeMask },
        {
          label: '去对账',
          main: true,
          onPress: () => {
            closeMask();
            // Overdue statements may be about older months than the list shows by default.
            NavigationService.navigate('InventoryStatementList', { months: '3' });
          },
        },
      ]}
    >
      <ScrollView style={s.maxh(360)} contentContainerStyle={s.pa(24)}>
        {list.map(({ sheetNo, days }) => (
          <Fragment key={sheetNo}>
            <Text style={[s.fSize(16), s.lh(24), s.utxc, s.color(palette.ink)]}>
              {sheetNo} [{days}天]
            </Text>
            {Number(days) > expiryDays && (
              <Text style={[s.fSize(13), s.lh(20), s.utxc, s.color(palette.muted)]}>
                此单已超期，需联系分公司账务重新推送
              </Text>
            )}
          </Fragment>
        ))}
        <Text style={[s.mt(12), s.fSize(12), s.lh(18), s.utxc, s.color(palette.alert)]}>
          {reminder}
        </Text>
      </ScrollView>
    </DialogBox>
  </Mask>
);
