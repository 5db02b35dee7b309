import type { ReactNode } from 'react';
import { View } from 'react-native';
import { FormView } from '@/design-system/FormView';
import { PageHeading } from '@/design-system/PageHeading';
import type { useFormLock } from '@/design-system/useFormLock';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';

const createStyles = ({ adjustScale }: StyleValues) => ({
  fields: { marginTop: adjustScale(32), gap: adjustScale(20) },
});

type Props = {
  title: string;
  /** Stays in sight below the fields, above the keyboard. */
  button: ReactNode;
  lock?: ReturnType<typeof useFormLock>['lock'];
  children: ReactNode;
};

/** A heading, fields under it, and the button that sends them. */
export function FormScreen({ title, button, lock, children }: Props) {
  const { styles } = useResponsiveStyle(createStyles);
  return (
    <FormView footer={button}>
      <PageHeading>{title}</PageHeading>
      <View style={[styles.fields, lock]}>{children}</View>
    </FormView>
  );
}
