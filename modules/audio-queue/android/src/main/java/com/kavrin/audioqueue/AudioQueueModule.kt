package com.kavrin.audioqueue

import android.content.ComponentName
import android.os.Handler
import android.os.Looper
import androidx.core.net.toUri
import androidx.media3.common.MediaItem
import androidx.media3.common.MediaMetadata
import androidx.media3.common.Player
import androidx.media3.session.MediaController
import androidx.media3.session.SessionToken
import com.google.common.util.concurrent.ListenableFuture
import expo.modules.kotlin.exception.Exceptions
import expo.modules.kotlin.functions.Coroutine
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition
import expo.modules.kotlin.records.Field
import expo.modules.kotlin.records.Record
import kotlinx.coroutines.Dispatchers
import kotlinx.coroutines.Job
import kotlinx.coroutines.delay
import kotlinx.coroutines.isActive
import kotlinx.coroutines.launch
import kotlinx.coroutines.suspendCancellableCoroutine
import kotlinx.coroutines.withContext

private const val CHANGE_EVENT = "onChange"
private const val REPORT_INTERVAL_MILLIS = 1_000L

class Track : Record {
  @Field
  val url: String = ""

  @Field
  val title: String = ""

  @Field
  val artist: String = ""

  @Field
  val artwork: String? = null
}

/** Passes the app's calls on to `PlaybackService`, and reports the player's state to the app. */
class AudioQueueModule : Module() {
  private var connection: ListenableFuture<MediaController>? = null
  private var reportJob: Job? = null
  /** Whether the app has emptied the queue itself. It would take a report about that for one about its next queue. */
  private var isReset = false

  override fun definition() = ModuleDefinition {
    Name("AudioQueue")

    Events(CHANGE_EVENT)

    AsyncFunction("add") Coroutine { tracks: List<Track> ->
      withPlayer {
        isReset = false
        it.addMediaItems(tracks.map(::mediaItem))
        it.prepare()
      }
    }

    AsyncFunction("skip") Coroutine { index: Int ->
      withPlayer { it.seekToDefaultPosition(index) }
    }

    AsyncFunction("play") Coroutine { ->
      withPlayer {
        // After a failure `play` does nothing until the queue is prepared again.
        it.prepare()
        it.play()
      }
    }

    AsyncFunction("pause") Coroutine { ->
      withPlayer { it.pause() }
    }

    AsyncFunction("seek") Coroutine { seconds: Double ->
      withPlayer { it.seekTo((seconds * 1000).toLong()) }
    }

    AsyncFunction("setVolume") Coroutine { volume: Float ->
      withPlayer { it.volume = volume }
    }

    AsyncFunction("reset") Coroutine { ->
      withPlayer {
        isReset = true
        clearQueue(it)
      }
    }

    OnDestroy {
      val oldConnection = connection ?: return@OnDestroy
      // The app's JavaScript is loading again and does not know this queue.
      Handler(Looper.getMainLooper()).post {
        if (oldConnection.isDone && !oldConnection.isCancelled) clearQueue(oldConnection.get())
        MediaController.releaseFuture(oldConnection)
      }
    }
  }

  /** Runs `action` on the main thread, as media players require. The first call starts the service. */
  private suspend fun withPlayer(action: (MediaController) -> Unit) = withContext(Dispatchers.Main) {
    val connecting = connection?.takeIf(::isUsable) ?: connect().also { connection = it }
    suspendCancellableCoroutine { continuation ->
      connecting.addListener({ continuation.resumeWith(runCatching { action(connecting.get()) }) }, Runnable::run)
    }
  }

  private fun isUsable(candidate: ListenableFuture<MediaController>) =
    !candidate.isDone || runCatching { candidate.get().isConnected }.getOrDefault(false)

  private fun connect(): ListenableFuture<MediaController> {
    val context = appContext.reactContext ?: throw Exceptions.ReactContextLost()
    val token = SessionToken(context, ComponentName(context, PlaybackService::class.java))
    val connecting = MediaController.Builder(context, token).setListener(DisconnectListener()).buildAsync()
    connecting.addListener({ runCatching { connecting.get().addListener(PlayerListener()) } }, Runnable::run)
    return connecting
  }

  private fun clearQueue(player: Player) {
    player.stop()
    player.clearMediaItems()
  }

  /** Called when the system has ended the service, and the queue with it. */
  private inner class DisconnectListener : MediaController.Listener {
    override fun onDisconnected(controller: MediaController) {
      reportJob?.cancel()
      sendEvent(CHANGE_EVENT, mapOf("state" to "stopped", "index" to 0, "position" to 0.0, "duration" to 0.0))
    }
  }

  private inner class PlayerListener : Player.Listener {
    override fun onEvents(player: Player, events: Player.Events) {
      report(player)
      if (!events.contains(Player.EVENT_IS_PLAYING_CHANGED)) return
      reportJob?.cancel()
      if (player.isPlaying) reportJob = appContext.mainQueue.launch {
        while (isActive) {
          delay(REPORT_INTERVAL_MILLIS)
          report(player)
        }
      }
    }
  }

  private fun report(player: Player) {
    if (isReset) return
    sendEvent(
      CHANGE_EVENT,
      mapOf(
        "state" to stateOf(player),
        "index" to player.currentMediaItemIndex,
        "position" to player.currentPosition / 1000.0,
        "duration" to player.duration.coerceAtLeast(0) / 1000.0,
      )
    )
  }
}

private fun stateOf(player: Player) = when {
  player.playerError != null -> "error"
  player.isPlaying -> "playing"
  player.playbackState == Player.STATE_ENDED -> "ended"
  player.playbackState == Player.STATE_IDLE -> "stopped"
  player.playbackState == Player.STATE_READY -> "paused"
  player.playWhenReady -> "buffering"
  else -> "loading"
}

private fun mediaItem(track: Track): MediaItem {
  val metadata = MediaMetadata.Builder()
    .setTitle(track.title)
    .setArtist(track.artist)
    .setArtworkUri(track.artwork?.toUri())
    .build()
  return MediaItem.Builder().setUri(track.url).setMediaMetadata(metadata).build()
}
