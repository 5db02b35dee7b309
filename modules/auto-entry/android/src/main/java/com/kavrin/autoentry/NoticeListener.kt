package com.kavrin.autoentry

import android.app.Notification
import android.content.Intent
import android.os.Bundle
import android.service.notification.NotificationListenerService
import android.service.notification.StatusBarNotification
import android.util.Log

/** A notice without an amount in won is not about a payment: the app's code is not started for it. */
private val AMOUNT = Regex("[0-9]원|₩[0-9]")

/** Advertisements must name themselves so. Most do in the title, which the app's code does not get. */
private const val ADVERTISEMENT = "(광고)"

/** The long text comes first: the short one may leave out the shop. */
private val TEXTS = listOf(Notification.EXTRA_BIG_TEXT, Notification.EXTRA_TEXT)

/** Passes the notices of other apps that name an amount on to the app's own task. */
class NoticeListener : NotificationListenerService() {
  override fun onNotificationPosted(posted: StatusBarNotification) {
    if (posted.packageName == packageName) return
    val extras = posted.notification.extras
    if (extras.getCharSequence(Notification.EXTRA_TITLE)?.contains(ADVERTISEMENT) == true) return
    val texts = TEXTS.mapNotNull { extras.getCharSequence(it)?.toString() }
    val text = texts.firstOrNull(AMOUNT::containsMatchIn) ?: return

    val notice = Bundle()
    notice.putString("app", posted.packageName)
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
