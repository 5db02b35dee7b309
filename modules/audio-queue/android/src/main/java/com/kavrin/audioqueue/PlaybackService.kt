package com.kavrin.audioqueue

import android.app.PendingIntent
import android.content.Intent
import androidx.annotation.OptIn
import androidx.media3.common.AudioAttributes
import androidx.media3.common.C
import androidx.media3.common.ForwardingPlayer
import androidx.media3.common.MediaItem
import androidx.media3.common.Player
import androidx.media3.common.util.UnstableApi
import androidx.media3.exoplayer.ExoPlayer
import androidx.media3.session.MediaSession
import androidx.media3.session.MediaSessionService

/**
 * Plays the queue, also while no screen is open. Notification, lock screen and headsets control the session directly.
 */
@OptIn(UnstableApi::class)
class PlaybackService : MediaSessionService() {
  private var session: MediaSession? = null

  override fun onCreate() {
    super.onCreate()
    val speechAttributes = AudioAttributes.Builder()
      .setUsage(C.USAGE_MEDIA)
      .setContentType(C.AUDIO_CONTENT_TYPE_SPEECH)
      .build()
    val player = ExoPlayer.Builder(this)
      .setAudioAttributes(speechAttributes, true)
      .setHandleAudioBecomingNoisy(true)
      .setWakeMode(C.WAKE_MODE_NETWORK)
      .build()
    player.addListener(ErrorRecovery(player))
    session = MediaSession.Builder(this, QueuePlayer(player)).apply {
      packageManager.getLaunchIntentForPackage(packageName)?.let {
        setSessionActivity(PendingIntent.getActivity(this@PlaybackService, 0, it, PendingIntent.FLAG_IMMUTABLE))
      }
    }.build()
  }

  override fun onGetSession(controllerInfo: MediaSession.ControllerInfo) = session

  /** The user has swiped the app away. */
  override fun onTaskRemoved(rootIntent: Intent?) {
    session?.player?.run {
      stop()
      clearMediaItems()
    }
    stopSelf()
  }

  override fun onDestroy() {
    session?.run {
      player.release()
      release()
    }
    session = null
    super.onDestroy()
  }
}

/**
 * A track that fails to load stops the player. This listener prepares the player again when another track becomes
 * current.
 */
private class ErrorRecovery(private val player: Player) : Player.Listener {
  override fun onMediaItemTransition(mediaItem: MediaItem?, reason: Int) {
    if (mediaItem != null && player.playerError != null) player.prepare()
  }
}

@UnstableApi
private class QueuePlayer(player: Player) : ForwardingPlayer(player) {
  /** By default, the first press would go back to the beginning of the current track. */
  override fun seekToPrevious() = seekToPreviousMediaItem()
}
