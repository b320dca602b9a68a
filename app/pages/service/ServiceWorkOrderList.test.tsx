import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { openScreen } from '../../../test/openScreen';
import { NavigationService } from '../../core/NavigationService';
import ServiceWorkOrderList from './ServiceWorkOrderList';

test('ServiceWorkOrderList: opens the form of a draft, even if its status is a number', async () => {
  const navigate = jest.spyOn(NavigationService, 'navigate').mockImplementation(() => {});
  await openScreen(ServiceWorkOrderList, {
    params: { installRepairType: 2 },
    before: ({ faults }) => faults.add({ on: 'epReportInstallRepair/page', alter: ['numbers'] }),
  });
  // Only a draft can be pressed.
  fireEvent.press(await screen.findByRole('button', { name: /报修产品/ }));
  await waitFor(() =>
    expect(navigate).toHaveBeenCalledWith('ReportingAndRepairingAdd2', expect.anything()),
  );
});
