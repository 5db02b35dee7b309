import ExpoModulesCore

struct Track: Record {
  @Field var url: String = ""
  @Field var title: String = ""
  @Field var artist: String = ""
  @Field var artwork: String?
}

public final class AudioQueueModule: Module {
  private lazy var queue = TrackQueue { [weak self] change in
    self?.sendEvent("onChange", change)
  }

  public func definition() -> ModuleDefinition {
    Name("AudioQueue")

    Events("onChange")

    AsyncFunction("add") { (tracks: [Track]) in
      self.queue.add(tracks)
    }.runOnQueue(.main)

    AsyncFunction("skip") { (index: Int) in
      self.queue.skip(to: index)
    }.runOnQueue(.main)

    AsyncFunction("play") {
      self.queue.play()
    }.runOnQueue(.main)

    AsyncFunction("pause") {
      self.queue.pause()
    }.runOnQueue(.main)

    AsyncFunction("seek") { (seconds: Double) in
      self.queue.seek(to: seconds)
    }.runOnQueue(.main)

    AsyncFunction("setVolume") { (volume: Double) in
      self.queue.setVolume(volume)
    }.runOnQueue(.main)

    AsyncFunction("reset") {
      self.queue.reset()
    }.runOnQueue(.main)
  }
}
