package com.dealerportal.wechat

import android.app.Activity
import android.content.Intent
import android.os.Bundle

/** WeChat opens this activity with the result of a request. It closes at once, which shows the app again. */
class AnswerActivity : Activity() {
  override fun onCreate(savedInstanceState: Bundle?) {
    super.onCreate(savedInstanceState)
    handle(intent)
  }

  override fun onNewIntent(intent: Intent) {
    super.onNewIntent(intent)
    handle(intent)
  }

  private fun handle(answer: Intent?) {
    WechatModule.current?.handleAnswer(answer)
    finish()
  }
}
