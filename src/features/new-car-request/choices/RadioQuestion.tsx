import { KVRadioButton, type KVRadioButtonProps } from '@/design-system/KVRadioButton';
import { useKVStyles } from '@/design-system/scaling';
import { InputWrapper } from '@/design-system/ui-kit';

type Props<Id extends string> = Pick<KVRadioButtonProps<Id>, 'buttonList' | 'selectedId' | 'onPress'> & {
  label: string;
};

/** A required question with its answers below each other. */
export const RadioQuestion = <Id extends string>({ label, ...answers }: Props<Id>) => {
  const { adjustScale } = useKVStyles();
  return (
    <InputWrapper label={label} isRequired>
      <KVRadioButton
        {...answers}
        direction="column"
        gap={16}
        textSize="b4"
        containerStyle={{ paddingTop: adjustScale(6) }}
      />
    </InputWrapper>
  );
};
