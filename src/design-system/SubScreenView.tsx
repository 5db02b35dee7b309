import { View, type ViewProps } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useKVTheme } from './theme';

/** The white base of a pushed screen. By default its content ends above the home indicator. */
export function SubScreenView({ paddingDisabled = false, style, ...rest }: ViewProps & { paddingDisabled?: boolean }) {
  const { bottom } = useSafeAreaInsets();
  const { white } = useKVTheme();
  return (
    <View
      {...rest}
      style={[{ flex: 1, backgroundColor: white }, !paddingDisabled && { paddingBottom: bottom }, style]}
    />
  );
}
