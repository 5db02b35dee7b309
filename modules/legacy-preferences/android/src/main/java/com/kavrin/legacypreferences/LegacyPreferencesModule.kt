package com.kavrin.legacypreferences

import android.content.Context
import android.content.SharedPreferences
import expo.modules.kotlin.exception.Exceptions
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

/** Texts that the app's earlier generation left in a preferences file of its own. */
class LegacyPreferencesModule : Module() {
  override fun definition() = ModuleDefinition {
    Name("LegacyPreferences")

    AsyncFunction("read") { file: String, key: String ->
      // A value of another type cannot be the app's.
      preferences(file).all[key] as? String
    }

    AsyncFunction("remove") { file: String, key: String ->
      preferences(file).edit().remove(key).apply()
    }
  }

  private fun preferences(file: String): SharedPreferences {
    val context = appContext.reactContext ?: throw Exceptions.ReactContextLost()
    return context.getSharedPreferences(file, Context.MODE_PRIVATE)
  }
}
