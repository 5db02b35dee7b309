import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { KVText } from '../KVText';
import { RowView } from '../RowView';
import { KVStyles } from '../scaling';
import { useKVTheme } from '../theme';

export type InputWrapperProps = {
  label: string;
  isRequired?: boolean;
  children?: ReactNode;
  containerStyle?: StyleProp<ViewStyle>;
  labelContainerStyle?: StyleProp<ViewStyle>;
};

/** A label above one or more fields. */
export function InputWrapper(props: InputWrapperProps) {
  const { label, isRequired = false, children, containerStyle, labelContainerStyle } = props;
  const { green500 } = useKVTheme();
  const { adjustScale } = KVStyles();
  return (
    <View style={containerStyle}>
      <RowView justifyContent="flex-start" gap={2} style={[{ paddingVertical: adjustScale(6) }, labelContainerStyle]}>
        <KVText b5 weight="600">
          {label}
        </KVText>
        {isRequired && (
          <KVText b3 weight="700" color={green500} accessibilityLabel="필수" style={{ lineHeight: adjustScale(18) }}>
            *
          </KVText>
        )}
      </RowView>
      {children}
    </View>
  );
}
