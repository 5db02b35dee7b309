package com.kavrin.autoentry

import android.content.Intent
import com.facebook.react.HeadlessJsTaskService
import com.facebook.react.bridge.Arguments
import com.facebook.react.jstasks.HeadlessJsTaskConfig

private const val LIMIT_MILLIS = 60_000L

/** Runs the app's code without a screen; the task's name is the one that `platform/autoEntry` registers. */
class NoticeTask : HeadlessJsTaskService() {
  override fun getTaskConfig(intent: Intent?): HeadlessJsTaskConfig? =
    intent?.extras?.let { HeadlessJsTaskConfig("AutoEntryNotice", Arguments.fromBundle(it), LIMIT_MILLIS, true) }
}
