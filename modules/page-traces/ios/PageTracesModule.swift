import ExpoModulesCore
import WebKit

/// What web pages that the app has shown keep on the phone: cookies, with them sign-ins, and stored data.
public final class PageTracesModule: Module {
  public func definition() -> ModuleDefinition {
    Name("PageTraces")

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
