import ExpoModulesCore

/// Texts that the app's earlier generation left in the app's default preferences. Only Android needs the file name.
public final class LegacyPreferencesModule: Module {
  public func definition() -> ModuleDefinition {
    Name("LegacyPreferences")

    AsyncFunction("read") { (_: String, key: String) -> String? in
      return UserDefaults.standard.string(forKey: key)
    }

    AsyncFunction("remove") { (_: String, key: String) in
      UserDefaults.standard.removeObject(forKey: key)
    }
  }
}
