import { NavigationService } from '../../../ComponentLibrary';
import { type AccountRecord, accountOf } from '../../../core/store';

/** An account that has never signed in accepts the agreement, then completes its own data. */
export function beginFirstLogin(who?: AccountRecord, ssoLoginToken?: string) {
  const { mobile, userName, email, account } = (who && accountOf(who)) ?? {};
  NavigationService.navigate('Agreement', { mobile, userName, email, account, ssoLoginToken });
}
