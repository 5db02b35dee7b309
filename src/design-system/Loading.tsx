import { type StyleProp, View, type ViewProps, type ViewStyle } from 'react-native';
import { KVIcon } from './KVIcon';
import { TurningView } from './overlay/TurningView';

/** Around whatever shows a wait: screen readers find it there. */
export const WaitSign = (props: ViewProps) => (
  <View accessible accessibilityRole="progressbar" accessibilityLabel="불러오는 중" {...props} />
);

export const TurningSpinner = ({ size = 64, label }: { size?: number; label?: string }) => (
  <WaitSign {...(label && { accessibilityLabel: label })}>
    <TurningView duration={700}>
      <KVIcon icon="icon-spinner-64" size={size} />
    </TurningView>
  </WaitSign>
);

/** A spinner that fills its parent. */
export const Loading = ({ size, style }: { size?: number; style?: StyleProp<ViewStyle> }) => (
  <View style={[{ flex: 1, alignItems: 'center', justifyContent: 'center' }, style]}>
    <TurningSpinner size={size} />
  </View>
);
