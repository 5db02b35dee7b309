import { StackActions, useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { View } from 'react-native';
import { KVImage } from '@/design-system/KVImage';
import { KVStyles } from '@/design-system/scaling';
import { useKVTheme } from '@/design-system/theme';
import { launchScreen } from '@/platform/launchScreen';
import { tabToOpen } from './lastTab';

export function SplashScreen() {
  const navigation = useNavigation();
  const { windowWidth, windowHeight } = KVStyles();
  const { white } = useKVTheme();
  useEffect(() => {
    const boot = async () => {
      await launchScreen.hide().catch(() => {});
      navigation.dispatch(StackActions.replace('MainBottomTab', { screen: await tabToOpen() }));
    };
    void boot();
  }, [navigation]);
  return (
    <View style={{ flex: 1, backgroundColor: white }}>
      <KVImage
        img="main-splash"
        width={windowWidth}
        height={windowHeight}
        resizeMode={windowHeight / windowWidth < 1.2 ? 'contain' : 'cover'}
      />
    </View>
  );
}
