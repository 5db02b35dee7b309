const { mkdirSync, writeFileSync } = require('node:fs');
const { AndroidConfig, withAndroidManifest, withDangerousMod } = require('expo/config-plugins');

/** The class in `modules/auto-entry`. */
const OWN_CLASS = 'com.kavrin.autoentry.NoticeListener';

const listenerService = (className) => ({
  $: {
    'android:name': className,
    'android:exported': 'true',
    'android:permission': 'android.permission.BIND_NOTIFICATION_LISTENER_SERVICE',
  },
  'intent-filter': [
    { action: [{ $: { 'android:name': 'android.service.notification.NotificationListenerService' } }] },
  ],
});

/**
 * Gives the listener for payment notices another class name. Android ties the user's permission to that name: if an update
 * changes it, the permission is gone.
 */
module.exports = (config, { className }) => {
  if (className === OWN_CLASS) return config;
  const withService = withAndroidManifest(config, (modConfig) => {
    const manifest = AndroidConfig.Manifest.ensureToolsAvailable(modConfig.modResults);
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(manifest);
    const withoutOwn = { $: { 'android:name': OWN_CLASS, 'tools:node': 'remove' } };
    application.service = [...(application.service ?? []), withoutOwn, listenerService(className)];
    return modConfig;
  });
  return withDangerousMod(withService, [
    'android',
    (modConfig) => {
      const names = className.split('.');
      const name = names.pop();
      const folder = `${modConfig.modRequest.platformProjectRoot}/app/src/main/java/${names.join('/')}`;
      mkdirSync(folder, { recursive: true });
      writeFileSync(
        `${folder}/${name}.java`,
        `package ${names.join('.')};\n\npublic class ${name} extends ${OWN_CLASS} {}\n`,
      );
      return modConfig;
    },
  ]);
};
