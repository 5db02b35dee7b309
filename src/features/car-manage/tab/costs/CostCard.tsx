import type { ReactNode } from 'react';
import { View } from 'react-native';
import { KVText } from '@/design-system/KVText';
import { useKVStyles } from '@/design-system/scaling';

type Props = { title: string; subtitle: ReactNode; children: ReactNode };

/** The frame of a costs page: title, subtitle and a chart. */
export function CostCard({ title, subtitle, children }: Props) {
  const { adjustScale } = useKVStyles();
  return (
    <View style={{ flex: 1, justifyContent: 'space-between', gap: adjustScale(16) }}>
      <View style={{ gap: adjustScale(4) }}>
        <KVText b2 weight="700">
          {title}
        </KVText>
        {subtitle}
      </View>
      {children}
    </View>
  );
}
