import ExpoModulesCore
import WebKit

/// Clears what web pages in the app have stored on the phone: cookies, which hold sign-ins, and other data.
public final class WebPageDataModule: Module {
  public func definition() -> ModuleDefinition {
    Name("WebPageData")

    AsyncFunction("clear") { (promise: Promise) in
      // The views share their cookies with the app's own requests.
      HTTPCookieStorage.shared.removeCookies(since: .distantPast)
      let everything = WKWebsiteDataStore.allWebsiteDataTypes()
      WKWebsiteDataStore.default().removeData(ofTypes: everything, modifiedSince: .distantPast) {
        promise.resolve()
      }
    }.runOnQueue(.main)
  }
}
