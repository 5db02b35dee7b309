import type { ReactNode } from 'react';
import { View } from 'react-native';
import { KVText } from '../KVText';
import { useKVTheme } from '../theme';

type Props = {
  /** The component, as it is imported. */
  name: string;
  /** It reaches from one edge of the screen to the other. */
  isWide?: boolean;
  children: ReactNode;
};

/** Looks and states of a component, below its name. */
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
