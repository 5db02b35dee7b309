package com.kavrin.autoentry

import android.app.Notification
import android.content.Intent
import android.os.Bundle
import android.service.notification.NotificationListenerService
import android.service.notification.StatusBarNotification
import android.util.Log

/** Hands every notification that another app posts to the app's own task. */
class NoticeListener : NotificationListenerService() {
  override fun onNotificationPosted(posted: StatusBarNotification) {
    val extras = posted.notification.extras
    val text = extras.getCharSequence(Notification.EXTRA_TEXT)?.toString()
    if (text.isNullOrBlank() || posted.packageName == packageName) return

    val notice = Bundle()
    notice.putString("app", posted.packageName)
    notice.putString("title", extras.getCharSequence(Notification.EXTRA_TITLE)?.toString() ?: "")
    notice.putString("text", text)
    notice.putDouble("time", posted.postTime.toDouble())
    try {
      startService(Intent(this, NoticeTask::class.java).putExtras(notice))
    } catch (refused: IllegalStateException) {
      // The system allows no background work just now; a payment that is missed can still be entered by hand.
      Log.w("AutoEntry", "A notice was not handled", refused)
    }
  }
}
