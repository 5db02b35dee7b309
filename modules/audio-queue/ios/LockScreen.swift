import MediaPlayer
import UIKit

/// Shows the current track on the lock screen, and passes the controls there on to the queue.
final class LockScreen {
  private let commands = MPRemoteCommandCenter.shared()
  private var targets: [(MPRemoteCommand, Any)] = []
  private var artwork: (address: String, picture: MPMediaItemArtwork?)?

  func connect(to queue: TrackQueue) {
    on(commands.playCommand) { [weak queue] _ in queue?.play() }
    on(commands.pauseCommand) { [weak queue] _ in queue?.pause() }
    on(commands.togglePlayPauseCommand) { [weak queue] _ in queue?.toggle() }
    on(commands.stopCommand) { [weak queue] _ in queue?.stop() }
    on(commands.nextTrackCommand) { [weak queue] _ in queue?.skip(by: 1) }
    on(commands.previousTrackCommand) { [weak queue] _ in queue?.skip(by: -1) }
    on(commands.changePlaybackPositionCommand) { [weak queue] event in
      if let event = event as? MPChangePlaybackPositionCommandEvent {
        queue?.seek(to: event.positionTime)
      }
    }
  }

  func disconnect() {
    targets.forEach { command, target in command.removeTarget(target) }
    clear()
  }

  func show(_ track: Track, position: Double, duration: Double, rate: Float) {
    var info: [String: Any] = [
      MPMediaItemPropertyTitle: track.title,
      MPMediaItemPropertyArtist: track.artist,
      MPMediaItemPropertyPlaybackDuration: duration,
      MPNowPlayingInfoPropertyElapsedPlaybackTime: position,
      MPNowPlayingInfoPropertyPlaybackRate: rate,
    ]
    if artwork?.address != track.artwork {
      load(track.artwork)
    }
    if let picture = artwork?.picture {
      info[MPMediaItemPropertyArtwork] = picture
    }
    MPNowPlayingInfoCenter.default().nowPlayingInfo = info
  }

  func clear() {
    MPNowPlayingInfoCenter.default().nowPlayingInfo = nil
  }

  /// Loads the picture. The next call of `show` displays it; while a track plays, that is at most a second later.
  private func load(_ address: String?) {
    guard let address, let url = URL(string: address) else {
      artwork = nil
      return
    }
    artwork = (address, nil)
    URLSession.shared.dataTask(with: url) { [weak self] data, _, _ in
      guard let data, let image = UIImage(data: data) else {
        return
      }
      DispatchQueue.main.async {
        if self?.artwork?.address == address {
          self?.artwork = (address, MPMediaItemArtwork(boundsSize: image.size) { _ in image })
        }
      }
    }.resume()
  }

  private func on(_ command: MPRemoteCommand, _ action: @escaping (MPRemoteCommandEvent) -> Void) {
    let target = command.addTarget { event in
      DispatchQueue.main.async { action(event) }
      return .success
    }
    targets.append((command, target))
  }
}
