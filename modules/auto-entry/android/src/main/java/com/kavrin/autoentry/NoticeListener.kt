package com.kavrin.autoentry

import android.app.Notification
import android.content.Intent
import android.os.Bundle
import android.service.notification.NotificationListenerService
import android.service.notification.StatusBarNotification
import android.util.Log

/** A notification without an amount in won is not about a payment, so the app's code is not started for it. */
private val AMOUNT_PATTERN = Regex("[0-9]원|₩[0-9]")

/** By law, advertisements carry this mark. Most have it in the title, which is not passed on to the app's code. */
private const val ADVERTISEMENT_MARK = "(광고)"

/** The long text comes first: the short one may leave out the shop. */
private val TEXT_EXTRAS = listOf(Notification.EXTRA_BIG_TEXT, Notification.EXTRA_TEXT)

/**
 * Starts `NoticeTask` for each notification of another app that names an amount. `plugins/withNoticeListener.js` can put a
 * subclass with another name in its place.
 */
open class NoticeListener : NotificationListenerService() {
  override fun onListenerConnected() {
    isConnected = true
  }

  override fun onListenerDisconnected() {
    isConnected = false
  }

  override fun onNotificationPosted(posted: StatusBarNotification) {
    if (posted.packageName == packageName) return
    val extras = posted.notification.extras
    if (extras.getCharSequence(Notification.EXTRA_TITLE)?.contains(ADVERTISEMENT_MARK) == true) return
    val texts = TEXT_EXTRAS.mapNotNull { extras.getCharSequence(it)?.toString() }
    val text = texts.firstOrNull(AMOUNT_PATTERN::containsMatchIn) ?: return

    val notice = Bundle()
    notice.putString("app", posted.packageName)
    notice.putString("text", text)
    // An app that shows an old notice again posts it anew, but leaves the notice its own time.
    val time = posted.notification.`when`.takeIf { it in 1..posted.postTime } ?: posted.postTime
    notice.putDouble("time", time.toDouble())
    try {
      startService(Intent(this, NoticeTask::class.java).putExtras(notice))
    } catch (exception: IllegalStateException) {
      // The system allows no background work just now; a payment that is missed can still be entered by hand.
      Log.w("AutoEntry", "A notice was not handled", exception)
    }
  }

  companion object {
    @Volatile
    var isConnected = false
      private set
  }
}
