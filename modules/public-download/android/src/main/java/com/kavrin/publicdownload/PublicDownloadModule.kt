package com.kavrin.publicdownload

import android.app.DownloadManager
import android.content.Context
import android.net.Uri
import android.os.Environment
import expo.modules.kotlin.exception.CodedException
import expo.modules.kotlin.exception.Exceptions
import expo.modules.kotlin.functions.Coroutine
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition
import kotlinx.coroutines.delay

private const val POLL_INTERVAL_MILLIS = 500L
/** Without a network the service would wait for one, for days if need be. */
private const val MAX_WAIT_MILLIS = 10_000L

/** Downloads through the system's own service into the folder that every file app shows. */
class PublicDownloadModule : Module() {
  override fun definition() = ModuleDefinition {
    Name("PublicDownload")

    AsyncFunction("save") Coroutine { address: String, name: String ->
      val context = appContext.reactContext ?: throw Exceptions.ReactContextLost()
      val service = context.getSystemService(Context.DOWNLOAD_SERVICE) as DownloadManager
      val id = service.enqueue(
        DownloadManager.Request(Uri.parse(address))
          .setNotificationVisibility(DownloadManager.Request.VISIBILITY_HIDDEN)
          .setDestinationInExternalPublicDir(Environment.DIRECTORY_DOWNLOADS, name)
      )
      var waitedMillis = 0L
      while (true) {
        when (statusOf(service, id)) {
          DownloadManager.STATUS_SUCCESSFUL -> break
          DownloadManager.STATUS_RUNNING -> waitedMillis = 0
          else -> waitedMillis += POLL_INTERVAL_MILLIS
        }
        if (waitedMillis > MAX_WAIT_MILLIS) {
          service.remove(id)
          throw DownloadFailedException("no network")
        }
        delay(POLL_INTERVAL_MILLIS)
      }
    }
  }

  private fun statusOf(service: DownloadManager, id: Long): Int {
    service.query(DownloadManager.Query().setFilterById(id)).use { rows ->
      // The row is gone when the user or the system has cancelled the download.
      if (!rows.moveToFirst()) throw DownloadFailedException("cancelled")
      val status = rows.getInt(rows.getColumnIndexOrThrow(DownloadManager.COLUMN_STATUS))
      if (status == DownloadManager.STATUS_FAILED) {
        val reason = rows.getInt(rows.getColumnIndexOrThrow(DownloadManager.COLUMN_REASON))
        throw DownloadFailedException("reason $reason")
      }
      return status
    }
  }
}

internal class DownloadFailedException(reason: String) : CodedException("The download did not arrive: $reason")
