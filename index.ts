// First of all imports: it loads the code of a screen that opens first.
import 'expo';
import { AppRegistry, Platform } from 'react-native';
import { loadFonts } from '@/design-system/fonts';
import { initializeForegroundService, notificationAutoWriteTask } from '@/features/expenditure/public';
import { autoEntry } from '@/platform/autoEntry';
import { launchScreen } from '@/platform/launchScreen';
import { push } from '@/platform/push';
import app from './app.json';
import { App } from './src/app/App';
import { RadioPlaybackService } from './src/app/RadioPlaybackService';

// The system may start this code without a screen, for a notice, a message or a headset's key.
launchScreen.show().catch(() => {});
loadFonts();
push.onBackgroundMessage(async () => {});
initializeForegroundService().catch(() => {});
AppRegistry.registerComponent(app.name, () => App);
autoEntry.onNotice(notificationAutoWriteTask);
RadioPlaybackService();

if (Platform.OS === 'web') AppRegistry.runApplication(app.name, { rootTag: document.getElementById('root') });
