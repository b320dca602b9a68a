package com.dealerportal.wechat

import android.content.Context
import android.content.Intent
import android.graphics.Bitmap
import androidx.core.graphics.drawable.toBitmap
import androidx.core.net.toUri
import com.tencent.mm.opensdk.modelbase.BaseReq
import com.tencent.mm.opensdk.modelbase.BaseResp
import com.tencent.mm.opensdk.modelbiz.WXLaunchMiniProgram
import com.tencent.mm.opensdk.modelmsg.SendMessageToWX
import com.tencent.mm.opensdk.openapi.IWXAPI
import com.tencent.mm.opensdk.openapi.IWXAPIEventHandler
import com.tencent.mm.opensdk.openapi.WXAPIFactory
import expo.modules.kotlin.Promise
import expo.modules.kotlin.exception.Exceptions
import expo.modules.kotlin.functions.Queues
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition
import java.io.ByteArrayOutputStream

class WechatModule : Module(), IWXAPIEventHandler {
  private var api: IWXAPI? = null
  /** The promise of the last sent card, until WeChat answers. */
  private var pending: Promise? = null

  private val context: Context
    get() = appContext.reactContext ?: throw Exceptions.ReactContextLost()

  /** Before the app is registered, WeChat can only be asked whether it is installed. */
  private fun wechat(): IWXAPI = api ?: WXAPIFactory.createWXAPI(context, null)

  override fun definition() = ModuleDefinition {
    Name("Wechat")

    OnCreate { current = this@WechatModule }
    OnDestroy { if (current === this@WechatModule) current = null }

    AsyncFunction("register") { id: String, _: String ->
      val registered = WXAPIFactory.createWXAPI(context, id, true)
      api = registered
      registered.registerApp(id)
    }

    AsyncFunction<Boolean>("isInstalled") { wechat().isWXAppInstalled }

    AsyncFunction("openProgram") { id: String, path: String, version: Int ->
      val request = WXLaunchMiniProgram.Req()
      request.userName = id
      request.path = path
      request.miniprogramType = version
      wechat().sendReq(request)
    }

    AsyncFunction("send") { card: Card, promise: Promise ->
      // WeChat reads the picture from the app's own files, and needs permission for it.
      if (card.picture.isNotEmpty()) {
        val read = Intent.FLAG_GRANT_READ_URI_PERMISSION
        context.grantUriPermission("com.tencent.mm", card.picture.toUri(), read)
      }
      val request = SendMessageToWX.Req()
      request.transaction = "${System.currentTimeMillis()}"
      request.message = card.message(::icon)
      request.scene = card.scene
      resolvePending(false)
      pending = promise
      if (!wechat().sendReq(request)) resolvePending(null)
    }.runOnQueue(Queues.MAIN)
  }

  private fun icon(): ByteArray {
    val icon = context.packageManager.getApplicationIcon(context.packageName).toBitmap(200, 200)
    val file = ByteArrayOutputStream()
    icon.compress(Bitmap.CompressFormat.PNG, 100, file)
    return file.toByteArray()
  }

  /** `sent` is null if WeChat didn't open. */
  private fun resolvePending(sent: Boolean?) {
    pending?.resolve(sent)
    pending = null
  }

  fun handleAnswer(intent: Intent?) {
    api?.handleIntent(intent, this)
  }

  override fun onReq(request: BaseReq) {}

  override fun onResp(response: BaseResp) {
    if (response is SendMessageToWX.Resp) resolvePending(response.errCode == BaseResp.ErrCode.ERR_OK)
  }

  companion object {
    var current: WechatModule? = null
  }
}
