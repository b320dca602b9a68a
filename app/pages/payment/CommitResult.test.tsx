import { press } from '../../../test/gestures';
import { openScreen } from '../../../test/openScreen';
import { NavigationService } from '../../ComponentLibrary';
import CommitResult from './CommitResult';

test("CommitResult: is replaced by the activities, so that going back doesn't open it again", async () => {
  const replace = jest.spyOn(NavigationService, 'replace').mockReturnValue();
  await openScreen(CommitResult, { params: { orderCode: 'BHO1' } });
  await press('返回');
  expect(replace).toHaveBeenCalledWith('Activity');
});
