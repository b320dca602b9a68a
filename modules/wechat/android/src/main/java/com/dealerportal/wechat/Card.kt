package com.dealerportal.wechat

import android.util.Base64
import com.tencent.mm.opensdk.modelmsg.WXImageObject
import com.tencent.mm.opensdk.modelmsg.WXMediaMessage
import com.tencent.mm.opensdk.modelmsg.WXMiniProgramObject
import com.tencent.mm.opensdk.modelmsg.WXWebpageObject
import expo.modules.kotlin.records.Field
import expo.modules.kotlin.records.Record

/** What is shared: a picture if `picture` is set, a mini program's page if `program` is set, or a web page. */
class Card : Record {
  @Field val picture: String = ""
  @Field val program: String = ""
  @Field val path: String = ""
  @Field val version: Int = 0
  @Field val page: String = ""
  @Field val title: String = ""
  @Field val description: String = ""
  /** A small JPEG as Base64. */
  @Field val thumbnail: String = ""
  @Field val scene: Int = 0

  private fun content(): WXMediaMessage.IMediaObject = when {
    picture.isNotEmpty() -> WXImageObject().also { it.setImagePath(picture) }
    program.isNotEmpty() -> WXMiniProgramObject().also {
      it.userName = program
      it.path = path
      it.miniprogramType = version
      it.webpageUrl = page
    }
    else -> WXWebpageObject().also { it.webpageUrl = page }
  }

  /** WeChat refuses mini programs without a picture, so the app's icon is used if there is none. */
  fun message(icon: () -> ByteArray) = WXMediaMessage(content()).also {
    it.title = title
    it.description = description
    it.thumbData = when {
      thumbnail.isNotEmpty() -> Base64.decode(thumbnail, Base64.DEFAULT)
      program.isNotEmpty() -> icon()
      else -> null
    }
  }
}
