import type { PotentialUser } from '../../api/records/potentialUsers';
import { type ReportParams, regionsIn } from '../../ComponentLibrary';

/** Somebody to whom a service provider is sent. */
export const visited = (user: PotentialUser): Partial<ReportParams> => ({
  userPhone: user.phone,
  userName: user.userName,
  userAddress: user.address,
  ...regionsIn(user),
  store: { fullName: user.shopFullName, kdvCode: user.shopKdvCode },
});
