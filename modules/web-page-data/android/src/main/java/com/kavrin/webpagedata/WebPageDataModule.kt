package com.kavrin.webpagedata

import android.webkit.CookieManager
import android.webkit.WebStorage
import expo.modules.kotlin.functions.Queues
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

/** Clears what web pages in the app have stored on the phone: cookies, which hold sign-ins, and other data. */
class WebPageDataModule : Module() {
  override fun definition() = ModuleDefinition {
    Name("WebPageData")

    AsyncFunction("clear") {
      CookieManager.getInstance().apply {
        removeAllCookies(null)
        flush()
      }
      WebStorage.getInstance().deleteAllData()
    }.runOnQueue(Queues.MAIN)
  }
}
