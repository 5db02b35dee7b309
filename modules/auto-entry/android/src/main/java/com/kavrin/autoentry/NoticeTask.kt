package com.kavrin.autoentry

import android.content.Intent
import com.facebook.react.HeadlessJsTaskService
import com.facebook.react.bridge.Arguments
import com.facebook.react.jstasks.HeadlessJsTaskConfig

private const val TIMEOUT_MILLIS = 60_000L
/** Notices also arrive while the user has the app open. */
private const val RUNS_IN_FOREGROUND = true

/** Runs the task "AutoEntryNotice", which `src/platform/autoEntry.native.ts` registers, without a screen. */
class NoticeTask : HeadlessJsTaskService() {
  override fun getTaskConfig(intent: Intent?): HeadlessJsTaskConfig? =
    intent?.extras?.let {
      HeadlessJsTaskConfig("AutoEntryNotice", Arguments.fromBundle(it), TIMEOUT_MILLIS, RUNS_IN_FOREGROUND)
    }
}
