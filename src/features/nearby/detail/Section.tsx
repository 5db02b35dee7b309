import type { ReactNode } from 'react';
import { View } from 'react-native';
import { KVText } from '@/design-system/KVText';
import { RowView } from '@/design-system/RowView';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';

type Props = {
  title: string;
  /** Drawn to the right of the title. */
  rightComponent?: ReactNode;
  children: ReactNode;
};

/** One block of a place's details, with its title. */
export function Section({ title, rightComponent, children }: Props) {
  const { gray700, basePadding, adjustScale } = useResponsiveStyle();
  return (
    <View style={{ gap: adjustScale(12), paddingHorizontal: basePadding, paddingTop: adjustScale(20) }}>
      <RowView>
        <KVText dt1 weight="600" color={gray700}>
          {title}
        </KVText>
        {rightComponent}
      </RowView>
      {children}
    </View>
  );
}
