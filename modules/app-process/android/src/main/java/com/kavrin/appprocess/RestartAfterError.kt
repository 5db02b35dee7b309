package com.kavrin.appprocess

import android.app.ActivityManager
import android.app.ActivityManager.RunningAppProcessInfo
import android.content.Context
import android.content.Intent
import android.os.Handler
import android.os.Looper
import android.os.Process
import android.os.SystemClock
import android.util.Log
import com.facebook.react.bridge.ReactMarker
import com.facebook.react.bridge.ReactMarkerConstants
import expo.modules.core.interfaces.ReactNativeHostHandler

/** expo-updates handles errors until then: a new version of the code may be the cause. */
private const val OTHERS_HANDLE_MILLIS = 10_000L

/**
 * Restarts the app after an error that its JavaScript has not caught. React Native has then removed all screens, and
 * without this class the window would stay blank until the user ends the app.
 */
internal class RestartAfterError(private val context: Context) : ReactNativeHostHandler {
  @Volatile private var contentAppearedAt: Long? = null

  init {
    ReactMarker.addListener { name, _, _ ->
      if (name == ReactMarkerConstants.CONTENT_APPEARED && contentAppearedAt == null) {
        contentAppearedAt = SystemClock.uptimeMillis()
      }
    }
  }

  override fun onReactInstanceException(useDeveloperSupport: Boolean, exception: Exception) {
    val appearedAt = contentAppearedAt ?: return
    if (SystemClock.uptimeMillis() - appearedAt < OTHERS_HANDLE_MILLIS) return
    Log.e("RestartAfterError", "The app restarts", exception)
    // On the main thread, so that the old screen cannot take part any more: the system would start the new one in this
    // process, and end it too.
    Handler(Looper.getMainLooper()).post(::restart)
  }

  private fun restart() {
    val component = context.packageManager.getLaunchIntentForPackage(context.packageName)?.component
    // While the user is in another app, only the process ends. The app starts anew when the user returns.
    if (component != null && isInForeground()) context.startActivity(Intent.makeRestartActivityTask(component))
    Process.killProcess(Process.myPid())
  }

  private fun isInForeground(): Boolean {
    val process = RunningAppProcessInfo()
    ActivityManager.getMyMemoryState(process)
    return process.importance == RunningAppProcessInfo.IMPORTANCE_FOREGROUND
  }
}
