import type { ReactNode } from 'react';
import { View } from 'react-native';
import { KVText } from '@/design-system/KVText';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';

type Props = {
  title: string;
  content: ReactNode;
  /** Small text under the content. */
  description?: string;
};

const createStyles = ({ adjustScale }: StyleValues) =>
  ({
    row: { flexDirection: 'row', alignItems: 'flex-start', paddingVertical: adjustScale(12) },
    title: { width: adjustScale(100), paddingRight: adjustScale(8) },
    content: { flex: 1, gap: adjustScale(2) },
  }) as const;

/** One fact about a car: its title on the left, its content on the right. */
export function CarField({ title, content, description }: Props) {
  const { styles, gray500 } = useResponsiveStyle(createStyles);
  return (
    <View style={styles.row}>
      <KVText b5 color={gray500} containerStyle={styles.title}>
        {title}
      </KVText>
      <View style={styles.content}>
        {typeof content === 'string' ? (
          <KVText b5 weight="600">
            {content}
          </KVText>
        ) : (
          content
        )}
        {!!description && (
          <KVText dt1 color={gray500}>
            {description}
          </KVText>
        )}
      </View>
    </View>
  );
}

/** A row of the car's specs. Its `title` is the value. */
type SpecProps = { label: string; title: string; description: string };

export const DefaultSpecField = ({ label, title, description }: SpecProps) => (
  <CarField title={label} content={title} description={description} />
);
