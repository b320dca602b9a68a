import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { openScreen } from '../../../test/openScreen';
import { NavigationService } from '../../core/NavigationService';
import ServiceWorkOrderList from './ServiceWorkOrderList';

test('a draft goes on where it was left, also where its state comes as a number', async () => {
  const opened = jest.spyOn(NavigationService, 'navigate').mockImplementation(() => {});
  await openScreen(ServiceWorkOrderList, {
    params: { installRepairType: 2 },
    before: ({ faults }) => faults.add({ on: 'epReportInstallRepair/page', alter: ['numbers'] }),
  });
  // Only a draft can be pressed.
  fireEvent.press(await screen.findByRole('button', { name: /报修产品/ }));
  await waitFor(() =>
    expect(opened).toHaveBeenCalledWith('ReportingAndRepairingAdd2', expect.anything()),
  );
});
