import { KVText } from '@/design-system/KVText';
import { KVStyles } from '@/design-system/scaling';
import { useKVTheme } from '@/design-system/theme';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';

const createStyles = () => {
  const { adjustScale } = KVStyles();
  return { box: { borderRadius: adjustScale(4), paddingHorizontal: adjustScale(6), paddingVertical: adjustScale(2) } };
};

export function FacilityTag({ title }: { title: string }) {
  const { styles } = useResponsiveStyle(createStyles);
  const { gray100 } = useKVTheme();
  return (
    <KVText dt2 weight="400" containerStyle={[styles.box, { backgroundColor: gray100 }]}>
      {title}
    </KVText>
  );
}
