package com.kavrin.pagetraces

import android.webkit.CookieManager
import android.webkit.WebStorage
import expo.modules.kotlin.functions.Queues
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

/** What web pages that the app has shown keep on the phone: cookies, with them sign-ins, and stored data. */
class PageTracesModule : Module() {
  override fun definition() = ModuleDefinition {
    Name("PageTraces")

    AsyncFunction("clear") {
      CookieManager.getInstance().apply {
        removeAllCookies(null)
        flush()
      }
      WebStorage.getInstance().deleteAllData()
    }.runOnQueue(Queues.MAIN)
  }
}
