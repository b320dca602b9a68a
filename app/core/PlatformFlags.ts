import { Platform } from 'react-native';

interface Browser {
  userAgent?: string;
  vendor?: string;
}

/** Phones have no user agent, so all flags for browsers are false there. */
export function flagsOf(os: string, { userAgent = '', vendor = '' }: Browser = {}) {
  const isWeb = os === 'web';
  const agent = isWeb ? userAgent : '';
  const isWechat = /MicroMessenger/i.test(agent);
  return {
    isAndroid: os === 'android',
    isIOS: os === 'ios',
    isWeb,
    isAndroidWeb: /Android|Adr/.test(agent),
    isWechat,
    notTerminusWeb: isWeb && !isWechat && !/terminus/i.test(agent),
    isSafari:
      (isWeb && vendor.includes('Apple') && !agent.includes('CriOS')) ||
      /^((?!chrome|android).)*safari/i.test(agent),
    isIOS10Web: /cpu iphone os 10.* like mac os/i.test(agent),
    isFirefox: agent.includes('Firefox'),
    channel: { ios: 3, android: 4, web: 5 }[os] ?? 2,
    channel2: ['ios', 'android', 'web'].includes(os) ? os : '其他',
  };
}

export const {
  isAndroid,
  isIOS,
  isWeb,
  isAndroidWeb,
  isWechat,
  notTerminusWeb,
  isSafari,
  isIOS10Web,
  isFirefox,
  channel,
  channel2,
} = flagsOf(Platform.OS, globalThis.navigator);
