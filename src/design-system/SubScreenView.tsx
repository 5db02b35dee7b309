import { View, type ViewProps } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useKVTheme } from './theme';

/** A pushed screen's white ground; it keeps the home indicator's room free unless told not to. */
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
