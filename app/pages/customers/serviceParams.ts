import type { PotentialUser } from '../../api/records/potentialUsers';
import { type ReportParams, regionsIn } from '../../ComponentLibrary';

/** Params with a customer's data for the form that requests a service. */
export const serviceParams = (user: PotentialUser): Partial<ReportParams> => ({
  userPhone: user.phone,
  userName: user.userName,
  userAddress: user.address,
  ...regionsIn(user),
  store: { fullName: user.shopFullName, kdvCode: user.shopKdvCode },
});
