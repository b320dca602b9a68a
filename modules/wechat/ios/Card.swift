import ExpoModulesCore
import WechatOpenSDK

/// What is shared: a picture if `picture` is set, a mini program's page if `program` is set, or a web page.
struct Card: Record {
  @Field var picture: URL?
  @Field var program: String = ""
  @Field var path: String = ""
  @Field var version: UInt = 0
  @Field var page: String = ""
  @Field var title: String = ""
  @Field var description: String = ""
  /// A small JPEG as Base64.
  @Field var thumbnail: String = ""
  @Field var scene: Int = 0

  func message() throws -> WXMediaMessage {
    let message = WXMediaMessage()
    message.title = title
    message.description = description
    let small = Data(base64Encoded: thumbnail)

    if let picture {
      let image = WXImageObject()
      image.imageData = try Data(contentsOf: picture)
      message.mediaObject = image
    } else if !program.isEmpty {
      let shown = WXMiniProgramObject()
      shown.userName = program
      shown.path = path
      shown.miniProgramType = WXMiniProgramType(rawValue: version) ?? .release
      shown.webpageUrl = page
      shown.hdImageData = small
      message.mediaObject = shown
    } else {
      let shown = WXWebpageObject()
      shown.webpageUrl = page
      message.thumbData = small
      message.mediaObject = shown
    }
    return message
  }
}
