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

/** What every request says of the app: "v3.2.1(build 7, res 12)". */
function versionLabel() {
  const { appVersion, buildNumber } = device;
  const running = updates.label ? `, res ${updates.label}` : '';
  return `v${appVersion}(build ${buildNumber}${running})`;
}

let talking = false;

/** Pages look for updates whenever they are shown; the user is asked once at a time. */
async function alone(talk: () => Promise<unknown>) {
  if (talking) return;
  talking = true;
  await talk().finally(() => {
    talking = false;
  });
}

function wanted({ description, mandatory }: WaitingUpdate): Promise<unknown> {
  const title = '更新提示';
  if (!mandatory) {
    const content = description || '有新版本了，是否更新？';
    return confirm({ title, content, cancel: '稍后', ok: '立即更新' });
  }
  const content = description || '本应用已发布最新版本，请更新';
  return notice({ title, content, ok: '更新' }).then(() => true);
}

/** Fetches newer code for the same app. What its publisher marked as silent waits for the next start. */
async function sync(asked?: boolean) {
  const waiting = await updates.check(deploymentKey);
  if (!waiting) {
    if (asked) Toast.success('已是最新版本');
  } else if (waiting.description?.endsWith(' ')) {
    await updates.install();
  } else if (await wanted(waiting)) {
    await open(answer => <Installing onClose={answer} />);
  }
}

interface Manner {
  /** The user wants to know, also when there is nothing new. */
  asked?: boolean;
}

/**
 * Offers a newer app, or fetches newer code for this one. Settles once it knows which of the two;
 * fails when the newest version can't be found out.
 */
async function check({ asked }: Manner = {}) {
  // A browser always has the newest build.
  if (isWeb) return;
  const { version, appurl = '' } = (await publishedVersion(!asked)) ?? {};
  const outdated = compareVerion(device.appVersion, version) === -1;
  if (outdated && !appurl) return;
  alone(() =>
    outdated
      ? open(answer => <NewVersion version={version} address={appurl} onClose={answer} />)
      : sync(asked),
  ).catch(() => {});
}

/** The version in use, which requests name from here on, and how to look for a newer one. */
export function useAppUpdate() {
  const version = versionLabel();
  useEffect(() => {
    if (session().appversion !== version) setUserInfo({ appversion: version });
  }, [version]);
  return { version, check };
}
