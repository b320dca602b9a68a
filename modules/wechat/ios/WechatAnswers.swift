import ExpoModulesCore
import WechatOpenSDK

/// Holds the promise of the last sent card until WeChat answers.
final class Sender: NSObject, WXApiDelegate {
  static let shared = Sender()
  private var promise: Promise?

  func wait(_ next: Promise) {
    answer(false)
    promise = next
  }

  /// `sent` is nil if WeChat didn't open.
  func answer(_ sent: Bool?) {
    promise?.resolve(sent)
    promise = nil
  }

  func onReq(_ request: BaseReq) {}

  func onResp(_ response: BaseResp) {
    if response is SendMessageToWXResp { answer(response.errCode == 0) }
  }
}

/// WeChat answers by opening the app through its URL scheme or a universal link.
public class WechatAnswers: ExpoAppDelegateSubscriber {
  public func application(
    _ app: UIApplication,
    open url: URL,
    options: [UIApplication.OpenURLOptionsKey: Any] = [:]
  ) -> Bool {
    return WXApi.handleOpen(url, delegate: Sender.shared)
  }

  public func application(
    _ application: UIApplication,
    continue userActivity: NSUserActivity,
    restorationHandler: @escaping ([UIUserActivityRestoring]?) -> Void
  ) -> Bool {
    return WXApi.handleOpenUniversalLink(userActivity, delegate: Sender.shared)
  }
}
