import type { ReactNode } from 'react';
import { View } from 'react-native';
import { KVText } from '../KVText';
import { useKVTheme } from '../theme';

type Props = {
  /** The component's name, as it is imported. */
  name: string;
  /** The sample is as wide as the screen. */
  isWide?: boolean;
  children: ReactNode;
};

/** A component's looks and states below its name. */
export function Sample({ name, isWide = false, children }: Props) {
  const { gray500 } = useKVTheme();
  return (
    <View style={{ gap: 8 }}>
      <KVText dt1 color={gray500} selectable>
        {name}
      </KVText>
      <View style={[{ gap: 12 }, isWide && { marginHorizontal: -20 }]}>{children}</View>
    </View>
  );
}
