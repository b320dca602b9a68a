import ExpoModulesCore
import WechatOpenSDK

public class WechatModule: Module {
  public func definition() -> ModuleDefinition {
    Name("Wechat")

    AsyncFunction("register") { (id: String, universalLink: String) -> Bool in
      return WXApi.registerApp(id, universalLink: universalLink)
    }.runOnQueue(.main)

    AsyncFunction("isInstalled") { () -> Bool in
      return WXApi.isWXAppInstalled()
    }.runOnQueue(.main)

    AsyncFunction("openProgram") { (id: String, path: String, version: UInt, promise: Promise) in
      let request = WXLaunchMiniProgramReq()
      request.userName = id
      request.path = path
      request.miniProgramType = WXMiniProgramType(rawValue: version) ?? .release
      WXApi.send(request) { opened in promise.resolve(opened) }
    }.runOnQueue(.main)

    AsyncFunction("send") { (card: Card, promise: Promise) in
      let request = SendMessageToWXReq()
      request.bText = false
      request.message = try card.message()
      request.scene = Int32(card.scene)
      Sender.shared.wait(promise)
      WXApi.send(request) { opened in
        if !opened { Sender.shared.answer(nil) }
      }
    }.runOnQueue(.main)
  }
}
