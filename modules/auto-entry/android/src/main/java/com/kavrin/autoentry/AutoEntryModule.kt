package com.kavrin.autoentry

import android.app.NotificationManager
import android.content.ComponentName
import android.content.Context
import android.content.Intent
import android.os.Build
import android.provider.Settings
import android.service.notification.NotificationListenerService
import androidx.core.app.NotificationManagerCompat
import androidx.core.content.ContextCompat
import expo.modules.kotlin.exception.Exceptions
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

/** The native side of `src/platform/autoEntry.native.ts`. */
class AutoEntryModule : Module() {
  private val context: Context
    get() = appContext.reactContext ?: throw Exceptions.ReactContextLost()
  private val listener: ComponentName
    get() {
      val services = Intent(NotificationListenerService.SERVICE_INTERFACE).setPackage(context.packageName)
      val service = context.packageManager.queryIntentServices(services, 0).first().serviceInfo
      return ComponentName(service.packageName, service.name)
    }

  private fun hasNoticeAccess() =
    if (Build.VERSION.SDK_INT >= Build.VERSION_CODES.O_MR1)
      context.getSystemService(NotificationManager::class.java).isNotificationListenerAccessGranted(listener)
    else NotificationManagerCompat.getEnabledListenerPackages(context).contains(context.packageName)

  override fun definition() = ModuleDefinition {
    Name("AutoEntry")

    AsyncFunction("hasNoticeAccess") {
      hasNoticeAccess()
    }

    AsyncFunction("reconnectListener") {
      // Alone, `requestRebind` does nothing. To switch the component off and on would take the user's permission away.
      if (Build.VERSION.SDK_INT >= 34 && hasNoticeAccess() && !NoticeListener.isConnected) {
        NotificationListenerService.requestUnbind(listener)
        NotificationListenerService.requestRebind(listener)
      }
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
