import { View, type ViewProps } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useKVTheme } from './theme';

/** The white ground of a pushed screen. By default it leaves the home indicator's room free. */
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
