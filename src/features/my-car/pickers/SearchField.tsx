import { KVTextInput, type KVTextInputProps } from '@/design-system/KVTextInput';
import { useKVStyles } from '@/design-system/scaling';

/** 64 design points high, without the line below it. */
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
