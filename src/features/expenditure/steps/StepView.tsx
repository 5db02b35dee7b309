import type { ComponentProps, ReactNode, Ref } from 'react';
import { ScrollView } from 'react-native';
import { PageHeading } from '@/design-system/PageHeading';
import { TextInputView, type TextInputViewProps } from '@/design-system/TextInputView';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { StepButton } from './StepButton';

const createStyles = ({ adjustScale, basePadding }: StyleValues) => ({
  title: { padding: basePadding, paddingBottom: adjustScale(16) },
});

type Props = Pick<TextInputViewProps, 'onKeyboardDidShow'> & {
  /** The scroll view. */
  ref?: Ref<ScrollView>;
  title: string;
  children: ReactNode;
  button: ComponentProps<typeof StepButton>;
};

/** The layout of an entry step: a heading, its fields or choices, and a button. */
export function StepView({ ref, title, children, button, onKeyboardDidShow }: Props) {
  const { styles } = useResponsiveStyle(createStyles);
  return (
    <TextInputView onKeyboardDidShow={onKeyboardDidShow}>
      <ScrollView ref={ref} keyboardShouldPersistTaps="handled" contentContainerStyle={{ flexGrow: 1 }}>
        <PageHeading containerStyle={styles.title}>{title}</PageHeading>
        {children}
      </ScrollView>
      <StepButton {...button} />
    </TextInputView>
  );
}
