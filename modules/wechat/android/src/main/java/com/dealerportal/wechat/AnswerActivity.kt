package com.dealerportal.wechat

import android.app.Activity
import android.content.Intent
import android.os.Bundle

/** WeChat opens it to tell how something went; the app behind it comes to the front again. */
class AnswerActivity : Activity() {
  override fun onCreate(savedInstanceState: Bundle?) {
    super.onCreate(savedInstanceState)
    take(intent)
  }

  override fun onNewIntent(intent: Intent) {
    super.onNewIntent(intent)
    take(intent)
  }

  private fun take(answer: Intent?) {
    WechatModule.current?.take(answer)
    finish()
  }
}
