import { useLayoutEffect, useState } from 'react';
import { View } from 'react-native';
import { FeedbackMessage } from '@/design-system/FeedbackMessage';
import { catchSecondTap } from '@/design-system/overlay/secondTap';
import { useKVStyles } from '@/design-system/scaling';
import { DIRECT_INPUT, NEW_CAR_INTERNAL_COLOR_LIST } from '../constants';
import { type InternalColorAnswer, noteOf } from './colors';
import { InternalColorInput } from './InternalColorInput';
import { InternalColorSection } from './InternalColorSection';

type Props = { value: InternalColorAnswer; onChange: (value: InternalColorAnswer) => unknown };

/** The choices for the interior colour, and a field for the name of another one. */
export function InternalColorPicker({ value, onChange }: Props) {
  const { adjustScale } = useKVStyles();
  const [hasFocus, setHasFocus] = useState(false);
  // The keyboard must not open by itself when the user returns to a typed name.
  const [hasChosen, setHasChosen] = useState(false);
  const note = noteOf(value, hasFocus);
  // biome-ignore lint/correctness/useExhaustiveDependencies: at the page's end the choices move when the field goes
  useLayoutEffect(() => catchSecondTap, [value.choice]);
  return (
    <View style={{ gap: adjustScale(12) }}>
      <InternalColorSection
        colorList={NEW_CAR_INTERNAL_COLOR_LIST}
        selectedColor={value.choice}
        onSelect={(choice) => {
          setHasChosen(true);
          onChange({ ...value, choice });
        }}
      />
      {value.choice === DIRECT_INPUT && (
        <InternalColorInput
          value={value.typedName}
          isError={note.type === 'error'}
          autoFocus={hasChosen}
          onChangeText={(typedName) => onChange({ ...value, typedName })}
          onChangeFocus={setHasFocus}
        />
      )}
      <FeedbackMessage feedback={note} />
    </View>
  );
}
