import AVFoundation

/// One player for a queue of addresses. Used on the main thread only.
final class TrackQueue {
  private let player = AVPlayer()
  private let session = AVAudioSession.sharedInstance()
  private let lockScreen = LockScreen()
  private let tell: ([String: Any?]) -> Void
  private var tracks: [Track] = []
  private var index = 0
  private var wantsToPlay = false
  /// "ended", "stopped" or "error" once the current track has finished; nil before.
  private var end: String?
  private var changes: [NSKeyValueObservation] = []
  private var notices: [NSObjectProtocol] = []
  private var clock: Any?

  init(tell: @escaping ([String: Any?]) -> Void) {
    self.tell = tell
    lockScreen.take(controls: self)
    watchPlayer()
    watchSession()
  }

  deinit {
    lockScreen.leave()
    notices.forEach { NotificationCenter.default.removeObserver($0) }
    if let clock {
      player.removeTimeObserver(clock)
    }
  }

  func add(_ added: [Track]) {
    let isFirst = tracks.isEmpty
    tracks += added
    if isFirst && !tracks.isEmpty {
      load(0)
    }
  }

  func skip(to next: Int) {
    guard tracks.indices.contains(next) else {
      return
    }
    load(next)
    if wantsToPlay {
      play()
    }
  }

  func skip(by step: Int) {
    skip(to: index + step)
  }

  func play() {
    guard !tracks.isEmpty else {
      return
    }
    if let end {
      let position = end == "ended" ? .zero : player.currentTime()
      load(index)
      player.seek(to: position)
    }
    wantsToPlay = true
    takeSession()
    player.play()
  }

  func pause() {
    wantsToPlay = false
    player.pause()
  }

  /// The system may have paused the player too: for another app's sound, for example.
  func toggle() {
    if player.timeControlStatus == .paused {
      play()
    } else {
      pause()
    }
  }

  func stop() {
    pause()
    finish(as: "stopped")
  }

  func seek(to seconds: Double) {
    player.seek(to: CMTime(seconds: seconds, preferredTimescale: 1000)) { [weak self] _ in
      DispatchQueue.main.async { self?.report() }
    }
  }

  func setVolume(_ volume: Double) {
    player.volume = Float(volume)
  }

  func reset() {
    pause()
    player.replaceCurrentItem(with: nil)
    tracks = []
    index = 0
    end = nil
    lockScreen.clear()
    try? session.setActive(false, options: .notifyOthersOnDeactivation)
  }

  private func takeSession() {
    try? session.setCategory(.playback, mode: .spokenAudio)
    try? session.setActive(true)
  }

  /// A film in the app sets the shared session to mix with other apps, and leaves it so: then the lock screen shows no
  /// controls.
  private func keepSession() {
    if player.timeControlStatus == .playing && session.categoryOptions.contains(.mixWithOthers) {
      takeSession()
    }
  }

  private func load(_ next: Int) {
    index = next
    end = nil
    guard let address = URL(string: tracks[next].url) else {
      player.replaceCurrentItem(with: nil)
      finish(as: "error")
      return
    }
    player.replaceCurrentItem(with: AVPlayerItem(url: address))
    report()
  }

  private func finish(as way: String) {
    end = way
    report()
  }

  private func playedOut() {
    if index + 1 < tracks.count {
      skip(by: 1)
    } else {
      finish(as: "ended")
    }
  }

  private var state: String {
    if let end {
      return end
    }
    switch player.timeControlStatus {
    case .playing:
      return "playing"
    case .waitingToPlayAtSpecifiedRate:
      return "buffering"
    default:
      return player.currentItem?.status == .readyToPlay ? "paused" : "loading"
    }
  }

  private func report() {
    guard !tracks.isEmpty else {
      return
    }
    let length = player.currentItem?.duration.seconds ?? 0
    let duration = length.isFinite ? length : 0
    let position = player.currentTime().seconds
    tell(["state": state, "index": index, "position": position, "duration": duration])
    lockScreen.show(tracks[index], position: position, duration: duration, rate: player.rate)
  }

  private func watchPlayer() {
    let second = CMTime(seconds: 1, preferredTimescale: 1)
    clock = player.addPeriodicTimeObserver(forInterval: second, queue: .main) { [weak self] _ in
      self?.keepSession()
      self?.report()
    }
    changes = [
      player.observe(\.timeControlStatus) { [weak self] _, _ in
        DispatchQueue.main.async { self?.report() }
      },
      player.observe(\.currentItem?.status) { [weak self] _, _ in
        DispatchQueue.main.async { self?.loaded() }
      }
    ]
    on(.AVPlayerItemDidPlayToEndTime) { queue, notice in
      if queue.isCurrent(notice.object) {
        queue.playedOut()
      }
    }
    on(.AVPlayerItemFailedToPlayToEndTime) { queue, notice in
      if queue.isCurrent(notice.object) {
        queue.finish(as: "error")
      }
    }
  }

  private func loaded() {
    if player.currentItem?.status == .failed {
      finish(as: "error")
    } else {
      report()
    }
  }

  private func isCurrent(_ item: Any?) -> Bool {
    return item as? AVPlayerItem === player.currentItem
  }

  /// The system pauses the player for a telephone call, and when a headset is pulled out. After the call the player
  /// goes on; without the headset it stays paused.
  private func watchSession() {
    on(AVAudioSession.interruptionNotification) { queue, notice in
      let options = notice.userInfo?[AVAudioSessionInterruptionOptionKey] as? UInt ?? 0
      if queue.wantsToPlay && AVAudioSession.InterruptionOptions(rawValue: options).contains(.shouldResume) {
        queue.play()
      }
    }
    on(AVAudioSession.routeChangeNotification) { queue, notice in
      let reason = notice.userInfo?[AVAudioSessionRouteChangeReasonKey] as? UInt
      if reason == AVAudioSession.RouteChangeReason.oldDeviceUnavailable.rawValue {
        queue.pause()
      }
    }
  }

  private func on(_ name: Notification.Name, _ act: @escaping (TrackQueue, Notification) -> Void) {
    notices.append(
      NotificationCenter.default.addObserver(forName: name, object: nil, queue: .main) { [weak self] notice in
        if let self {
          act(self, notice)
        }
      }
    )
  }
}
