import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { KVDivider } from '@/design-system/KVDivider';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { NewCarImmediatelyLabel, type NewCarLabelItem } from './NewCarImmediatelyLabel';

type Props = {
  /** If missing, there are no labels and no line. */
  labels?: readonly NewCarLabelItem[];
  containerStyle?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** The properties of a car, and below a line its price. */
export function PriceBlock({ labels, containerStyle, children }: Props) {
  const { gray100, adjustScale } = useResponsiveStyle();
  return (
    <View style={[{ gap: adjustScale(8) }, containerStyle]}>
      {labels?.map((label) => (
        <NewCarImmediatelyLabel key={label.title} {...label} />
      ))}
      {labels && <KVDivider size={1} color={gray100} containerStyle={{ marginVertical: adjustScale(8) }} />}
      {children}
    </View>
  );
}
