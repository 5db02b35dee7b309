import { View, type ViewProps, type ViewStyle } from 'react-native';
import { useKVStyles } from './scaling';

type RowViewProps = ViewProps & {
  justifyContent?: ViewStyle['justifyContent'];
  alignItems?: ViewStyle['alignItems'];
  /** The gap between the children, in design points. */
  gap?: number;
};

export const RowView = ({
  justifyContent = 'space-between',
  alignItems = 'center',
  gap = 0,
  style,
  ...rest
}: RowViewProps) => {
  const { adjustScale } = useKVStyles();
  return (
    <View {...rest} style={[{ flexDirection: 'row', justifyContent, alignItems, gap: adjustScale(gap) }, style]} />
  );
};
