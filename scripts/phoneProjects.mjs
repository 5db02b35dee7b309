// node scripts/phoneProjects.mjs
// Checks the projects that `expo prebuild` has written for faults that have once kept phone builds from succeeding or
// starting.
import { existsSync, readFileSync } from 'node:fs';
import { linked } from './phone-start/nativeSide.mjs';

const read = (path) => (existsSync(path) ? readFileSync(path, 'utf8') : '');
const found = (text, pattern) => pattern.exec(text)?.[1];

const app = JSON.parse(read('app.json'));
const delegate = read('ios/app/AppDelegate.swift');
const activity = read(`android/app/src/main/java/${app.expo.android.package.replaceAll('.', '/')}/MainActivity.kt`);
const gradle = read('android/gradle.properties');
const { dependencies, reactNativePath } = linked('react-native-config', 'android');

const name = `"${app.name}"`;
const names = [
  found(read('index.ts'), /registerComponent\(([^,]+),/)?.replace('app.name', name),
  found(activity, /getMainComponentName\(\): String = (.+)/),
  found(delegate, /reactNativeFactoryModuleName = (.+)/),
];
const sceneDelegate = found(read('ios/app/Info.plist'), /UISceneDelegateClassName<\/key>\s*<string>(.+)<\/string>/);
const heap = Number(found(gradle, /^org\.gradle\.jvmargs=.*-Xmx(\d+)m/m));
const metaspace = Number(found(gradle, /^org\.gradle\.jvmargs=.*-XX:MaxMetaspaceSize=(\d+)m/m));

const catalog = read(`${reactNativePath}/gradle/libs.versions.toml`);
const sdk = Number(found(gradle, /^android\.compileSdkVersion=(\d+)/m) ?? found(catalog, /^compileSdk = "(\d+)"/m));
/** The Android SDK that each library was developed with, and whether its build takes the project's instead. */
const libraries = Object.values(dependencies).map(({ name, root }) => {
  const scripts = ['gradle.properties', 'build.gradle', 'build.gradle.kts', 'config.gradle'];
  const texts = ['package.json', ...scripts.map((file) => `android/${file}`)].map((file) => read(`${root}/${file}`));
  const numbers = texts.map((text) => Number(found(text, /compileSdk(?:Version)?['"]?[ =:,]+(\d+)/) ?? 0));
  return { name, own: Math.max(...numbers), follows: /['"]compileSdkVersion['"]|expo-module/.test(texts.join()) };
});
const listed = (some) => some.map(({ name }) => name).join(', ') || 'none';
const newer = libraries.filter(({ own }) => own > sdk);
const areRaised = read('android/build.gradle').includes('it.compileSdk = rootProject.ext.compileSdkVersion');
const older = areRaised ? [] : libraries.filter(({ own, follows }) => own < sdk && !follows);

const conditions = [
  [
    names.every((one) => one === name),
    `one name for the root component in index.ts, MainActivity and AppDelegate: ${names}`,
  ],
  [
    sceneDelegate && !delegate.includes('startReactNative'),
    `a scene delegate starts the iOS app, as the SDK of Xcode 27 demands: ${sceneDelegate}`,
  ],
  [delegate.includes('FirebaseApp.configure()'), 'the iOS app configures Firebase'],
  [heap >= 4096 && metaspace >= 1536, `Gradle has 4096 MB and 1536 MB of metaspace: ${heap}, ${metaspace}`],
  [newer.length === 0, `libraries that want a newer Android SDK than ${sdk}: ${listed(newer)}`],
  [older.length === 0, `libraries that compile against an older one: ${listed(older)}`],
];
for (const [holds, what] of conditions) console.log(`${holds ? '✓' : '✗'} ${what}`);
if (!conditions.every(([holds]) => holds)) process.exitCode = 1;
