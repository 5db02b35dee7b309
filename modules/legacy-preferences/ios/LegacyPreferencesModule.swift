import ExpoModulesCore

/// Texts that the app's earlier generation left in the app's default preferences. The file name is Android's alone.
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
