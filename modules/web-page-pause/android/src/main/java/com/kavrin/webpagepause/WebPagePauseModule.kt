package com.kavrin.webpagepause

import android.view.View
import android.view.ViewGroup
import android.webkit.WebView
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

/**
 * Pauses web pages while the user is in another app: otherwise the sound of a film would go on, and animations would
 * use the battery. The pages' scripts go on, for example those that wait for a payment. iPhones do this by themselves.
 */
class WebPagePauseModule : Module() {
  private val pausedPages = mutableListOf<WebView>()

  override fun definition() = ModuleDefinition {
    Name("WebPagePause")

    OnActivityEntersBackground {
      appContext.currentActivity?.window?.decorView?.let(::pausePagesIn)
    }

    // Not the pages that are in the window now: a link may have opened another screen meanwhile, and the window then
    // lacks the pages below it.
    OnActivityEntersForeground {
      pausedPages.forEach(WebView::onResume)
      pausedPages.clear()
    }
  }

  private fun pausePagesIn(view: View) {
    if (view is WebView) {
      view.onPause()
      pausedPages.add(view)
    } else if (view is ViewGroup) {
      for (index in 0 until view.childCount) pausePagesIn(view.getChildAt(index))
    }
  }
}
