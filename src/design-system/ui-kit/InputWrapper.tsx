import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { InputLabel } from '../InputLabel';

type InputWrapperProps = {
  label: string;
  isRequired?: boolean;
  children?: ReactNode;
  containerStyle?: StyleProp<ViewStyle>;
  labelContainerStyle?: StyleProp<ViewStyle>;
};

/** A label above one or more fields. */
export function InputWrapper(props: InputWrapperProps) {
  const { label, isRequired, children, containerStyle, labelContainerStyle } = props;
  return (
    <View style={containerStyle}>
      <InputLabel label={label} isRequired={isRequired} style={labelContainerStyle} />
      {children}
    </View>
  );
}
