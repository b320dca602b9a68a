import { NavigationService } from '../../../ComponentLibrary';
import { type AccountRecord, accountOf } from '../../../core/store';

/** Opens the agreement, after which a new account completes its data. */
export function beginFirstLogin(record?: AccountRecord, ssoLoginToken?: string) {
  const { mobile, userName, email, account } = (record && accountOf(record)) ?? {};
  NavigationService.navigate('Agreement', { mobile, userName, email, account, ssoLoginToken });
}
