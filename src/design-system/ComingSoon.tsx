import { View } from 'react-native';
import { KVText } from './KVText';
import { useKVTheme } from './theme';

/** Stands where a feature is still to come. */
export function ComingSoon({ title = '곧 만나요' }: { title?: string }) {
  const theme = useKVTheme();
  return (
    <View style={{ flex: 1, alignItems: 'center', justifyContent: 'center', gap: 8, backgroundColor: theme.white }}>
      <KVText b3 weight="700">
        {title}
      </KVText>
      <KVText b5 color={theme.gray500}>
        아직 준비 중인 화면이에요.
      </KVText>
    </View>
  );
}
