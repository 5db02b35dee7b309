import { KVText } from '@/design-system/KVText';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';

const createStyles = ({ adjustScale, gray100 }: StyleValues) => ({
  box: {
    borderRadius: adjustScale(4),
    paddingHorizontal: adjustScale(6),
    paddingVertical: adjustScale(2),
    backgroundColor: gray100,
  },
});

export function FacilityTag({ title }: { title: string }) {
  const { styles } = useResponsiveStyle(createStyles);
  return (
    <KVText dt2 weight="400" containerStyle={styles.box}>
      {title}
    </KVText>
  );
}
