package com.kavrin.appprocess

import android.app.NotificationChannel
import android.app.NotificationManager
import android.content.Context

/** `firebase.json` names it too: push messages that name no channel of their own go there. */
private const val CHANNEL_ID = "alerts"

/**
 * Creates the channel whose messages pop up over other apps, such as the one that the driver has arrived. Firebase's own
 * channel shows them in the list only.
 */
internal fun createNotificationChannel(context: Context) {
  val channel = NotificationChannel(CHANNEL_ID, "알림", NotificationManager.IMPORTANCE_HIGH)
  context.getSystemService(NotificationManager::class.java).createNotificationChannel(channel)
}
