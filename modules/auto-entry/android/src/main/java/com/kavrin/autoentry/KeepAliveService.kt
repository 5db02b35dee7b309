package com.kavrin.autoentry

import android.app.NotificationChannel
import android.app.NotificationManager
import android.app.PendingIntent
import android.app.Service
import android.content.Context
import android.content.Intent
import android.net.Uri
import android.os.IBinder
import android.util.Log
import androidx.core.app.NotificationCompat

private const val CHANNEL = "auto-entry"
/** Any number but 0. */
private const val NOTIFICATION_ID = 7110
private const val TITLE = "title"
private const val TEXT = "text"

/** Keeps the app's process, and with it the signed-in session, alive while payments are entered automatically. */
class KeepAliveService : Service() {
  override fun onBind(intent: Intent?): IBinder? = null

  override fun onStartCommand(intent: Intent?, flags: Int, startId: Int): Int {
    try {
      startForeground(NOTIFICATION_ID, notification(intent))
    } catch (exception: IllegalStateException) {
      // The system may refuse to start the service again from the background: the app does so when the user opens it.
      Log.w("AutoEntry", "The service was not started again", exception)
      stopSelf()
      return START_NOT_STICKY
    }
    isRunning = true
    // After the system has ended the process, it starts the service again with the same texts.
    return START_REDELIVER_INTENT
  }

  override fun onDestroy() {
    isRunning = false
    super.onDestroy()
  }

  private fun notification(intent: Intent?) = run {
    val channel = NotificationChannel(CHANNEL, getString(R.string.auto_entry_channel), NotificationManager.IMPORTANCE_LOW)
    getSystemService(NotificationManager::class.java).createNotificationChannel(channel)

    val open = Intent(Intent.ACTION_VIEW, intent?.data).setPackage(packageName)
    NotificationCompat.Builder(this, CHANNEL)
      .setSmallIcon(icon())
      .setContentTitle(intent?.getStringExtra(TITLE))
      .setContentText(intent?.getStringExtra(TEXT))
      .setContentIntent(PendingIntent.getActivity(this, 0, open, PendingIntent.FLAG_IMMUTABLE))
      .setOngoing(true)
      .build()
  }

  /**
   * Android shows only the shape of this icon, and the launcher icon would be a blank disc.
   * `plugins/withNotificationIcon.js` adds the icon to the app.
   */
  private fun icon() =
    resources.getIdentifier("notification_icon", "drawable", packageName).takeIf { it != 0 } ?: applicationInfo.icon

  companion object {
    @Volatile
    var isRunning = false
      private set

    fun intent(context: Context, title: String, text: String, link: String): Intent =
      Intent(context, KeepAliveService::class.java)
        .setData(Uri.parse(link))
        .putExtra(TITLE, title)
        .putExtra(TEXT, text)
  }
}
