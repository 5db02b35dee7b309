import { KVTextInput, type KVTextInputProps } from '@/design-system/KVTextInput';
import { useKVStyles } from '@/design-system/scaling';

/** The search field over a list, 64 design points high. */
export const SearchField = (props: KVTextInputProps) => {
  const { adjustScale, basePadding } = useKVStyles();
  return (
    <KVTextInput
      {...props}
      hasBorder={false}
      containerStyle={{ height: adjustScale(64), justifyContent: 'center', paddingHorizontal: basePadding }}
      textContainerStyle={{ paddingHorizontal: 0 }}
    />
  );
};
