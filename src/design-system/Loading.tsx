import { type StyleProp, View, type ViewStyle } from 'react-native';
import { KVIcon } from './KVIcon';
import { TurningView } from './overlay/TurningView';

export const TurningSpinner = ({ size = 64 }: { size?: number }) => (
  <TurningView duration={700}>
    <KVIcon icon="icon-spinner-64" size={size} />
  </TurningView>
);

/** A spinner that fills its parent. */
export const Loading = ({ size, style }: { size?: number; style?: StyleProp<ViewStyle> }) => (
  <View
    accessibilityRole="progressbar"
    accessibilityLabel="불러오는 중"
    style={[{ flex: 1, alignItems: 'center', justifyContent: 'center' }, style]}
  >
    <TurningSpinner size={size} />
  </View>
);
