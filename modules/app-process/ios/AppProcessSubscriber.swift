import ExpoModulesCore

/// What the app's process needs before its JavaScript runs.
public final class AppProcessSubscriber: ExpoAppDelegateSubscriber {
  /// Keeps no replies of the servers on the phone: the next user could get them.
  public func subscriberDidRegister() {
    URLCache.shared.memoryCapacity = 0
    URLCache.shared.diskCapacity = 0
  }

  /// The app stands upright. A film of a web page that fills the screen has a window of its own, which may turn.
  public func application(
    _ application: UIApplication,
    supportedInterfaceOrientationsFor window: UIWindow?
  ) -> UIInterfaceOrientationMask {
    let appWindow = application.delegate?.window as? UIWindow
    guard let window, let appWindow, window !== appWindow else {
      return .portrait
    }
    return .allButUpsideDown
  }
}
