package com.kavrin.autoentry

import android.content.Context
import android.content.Intent
import android.provider.Settings
import androidx.core.app.NotificationManagerCompat
import androidx.core.content.ContextCompat
import expo.modules.kotlin.exception.Exceptions
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

/** The native side of `src/platform/autoEntry.native.ts`. */
class AutoEntryModule : Module() {
  private val context: Context
    get() = appContext.reactContext ?: throw Exceptions.ReactContextLost()

  override fun definition() = ModuleDefinition {
    Name("AutoEntry")

    AsyncFunction("hasNoticeAccess") {
      NotificationManagerCompat.getEnabledListenerPackages(context).contains(context.packageName)
    }

    AsyncFunction("openNoticeAccessPage") {
      val page = Intent(Settings.ACTION_NOTIFICATION_LISTENER_SETTINGS).addFlags(Intent.FLAG_ACTIVITY_NEW_TASK)
      context.startActivity(page)
    }

    AsyncFunction("isRunning") {
      KeepAliveService.isRunning
    }

    AsyncFunction("start") { title: String, text: String, link: String ->
      ContextCompat.startForegroundService(context, KeepAliveService.intent(context, title, text, link))
    }

    AsyncFunction("stop") {
      context.stopService(Intent(context, KeepAliveService::class.java))
      Unit
    }
  }
}
