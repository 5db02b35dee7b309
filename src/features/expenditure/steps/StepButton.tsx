import { KVButton, type KVButtonProps } from '@/design-system/KVButton';
import { KVStyles } from '@/design-system/scaling';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';

const createStyles = ({ adjustScale, basePadding }: StyleValues) => ({
  place: { paddingHorizontal: basePadding, paddingTop: adjustScale(8), paddingBottom: adjustScale(16) },
  button: { borderRadius: adjustScale(12) },
});

/** The style of a toast that stands above the button. */
export const aboveStepButton = () => ({ marginBottom: KVStyles().adjustScale(88) });

/** The button of an entry step, at the same place as the keypad's button. */
export function StepButton(props: Pick<KVButtonProps, 'text' | 'disabled' | 'isLoading' | 'onPress'>) {
  const { styles } = useResponsiveStyle(createStyles);
  return <KVButton {...props} containerStyle={styles.place} buttonStyle={styles.button} />;
}
