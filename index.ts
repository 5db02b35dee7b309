import { AppRegistry, Platform } from 'react-native';
import { loadFonts } from '@/design-system/fonts';
import app from './app.json';
import { App } from './src/core/app/App';

loadFonts();
AppRegistry.registerComponent(app.name, () => App);
if (Platform.OS === 'web') AppRegistry.runApplication(app.name, { rootTag: document.getElementById('root') });
