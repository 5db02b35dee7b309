import { type StyleProp, View, type ViewStyle } from 'react-native';
import { KVIcon } from './KVIcon';
import { TurningView } from './overlay/TurningView';

/** Keeps turning while the app is busy with what is waited for. */
export const TurningSpinner = ({ size = 64 }: { size?: number }) => (
  <TurningView duration={700}>
    <KVIcon icon="icon-spinner-64" size={size} />
  </TurningView>
);

/** Fills its parent until what it stands for has come. */
export const Loading = ({ size, style }: { size?: number; style?: StyleProp<ViewStyle> }) => (
  <View
    accessibilityRole="progressbar"
    accessibilityLabel="불러오는 중"
    style={[{ flex: 1, alignItems: 'center', justifyContent: 'center' }, style]}
  >
    <TurningSpinner size={size} />
  </View>
);
