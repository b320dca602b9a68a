import { useEffect } from 'react';
import { Toast } from '../../core/kit';
import { isWeb } from '../../core/PlatformFlags';
import { confirm, notice } from '../../core/popups/dialogs';
import { open } from '../../core/popups/open';
import { session, setUserInfo } from '../../core/store';
import { compareVerion, deploymentKey, publishedVersion } from '../../core/UpdateRestart';
import { device } from '../../platform/device';
import { updates, type WaitingUpdate } from '../../platform/updates';
import { Installing } from './Installing';
import { NewVersion } from './NewVersion';

/** The version that every request contains, such as "v3.2.1(build 7, res 12)". */
function versionLabel() {
  const { appVersion, buildNumber } = device;
  const updateLabel = updates.label ? `, res ${updates.label}` : '';
  return `v${appVersion}(build ${buildNumber}${updateLabel})`;
}

let isAsking = false;

/** Pages look for updates whenever they are shown, but the user is only asked once at a time. */
async function askOnce(ask: () => Promise<unknown>) {
  if (isAsking) return;
  isAsking = true;
  await ask().finally(() => {
    isAsking = false;
  });
}

function confirmUpdate({ description, mandatory }: WaitingUpdate): Promise<unknown> {
  const title = '更新提示';
  if (!mandatory) {
    const content = description || '有新版本了，是否更新？';
    return confirm({ title, content, cancel: '稍后', ok: '立即更新' });
  }
  const content = description || '本应用已发布最新版本，请更新';
  return notice({ title, content, ok: '更新' }).then(() => true);
}

/**
 * Installs newer code for the same app. A description that ends with a space marks a silent update,
 * which only takes effect at the next start.
 */
async function sync(byUser?: boolean) {
  const waitingUpdate = await updates.check(deploymentKey);
  if (!waitingUpdate) {
    if (byUser) Toast.success('已是最新版本');
  } else if (waitingUpdate.description?.endsWith(' ')) {
    await updates.install();
  } else if (await confirmUpdate(waitingUpdate)) {
    await open(answer => <Installing onClose={answer} />);
  }
}

interface CheckOptions {
  /** The user has asked for updates, and is also told if there are none. */
  byUser?: boolean;
}

/**
 * Offers a newer app, or installs newer code for this one. Resolves once it is clear which of the
 * two applies, and rejects if the newest version can't be found out.
 */
async function check({ byUser }: CheckOptions = {}) {
  // Browsers always load the newest build.
  if (isWeb) return;
  const { version, appurl = '' } = (await publishedVersion(!byUser)) ?? {};
  const isOutdated = compareVerion(device.appVersion, version) === -1;
  if (isOutdated && !appurl) return;
  askOnce(() =>
    isOutdated
      ? open(answer => <NewVersion version={version} address={appurl} onClose={answer} />)
      : sync(byUser),
  ).catch(() => {});
}

/**
 * Returns the version in use, and a function that looks for newer ones. Also adds the version to
 * all further requests.
 */
export function useAppUpdate() {
  const version = versionLabel();
  useEffect(() => {
    if (session().appversion !== version) setUserInfo({ appversion: version });
  }, [version]);
  return { version, check };
}
