import type { ReactNode } from 'react';
import { View } from 'react-native';
import { InputLabel } from '@/design-system/InputLabel';
import { useKVStyles } from '@/design-system/scaling';

type Props = { label?: string; isRequired?: boolean; children: ReactNode };

/** Fields under one label. */
export const FieldGroup = ({ label, isRequired, children }: Props) => {
  const { adjustScale } = useKVStyles();
  return (
    <View>
      {!!label && <InputLabel label={label} isRequired={isRequired} />}
      <View style={{ gap: adjustScale(8) }}>{children}</View>
    </View>
  );
};
