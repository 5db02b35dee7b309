import { useState } from 'react';
import { View } from 'react-native';
import { FeedbackMessage } from '@/design-system/FeedbackMessage';
import { useKVStyles } from '@/design-system/scaling';
import { NEW_CAR_INTERNAL_COLOR_LIST, TYPED } from '../constants';
import { type Inside, noteOf } from './colors';
import { InternalColorInput } from './InternalColorInput';
import { InternalColorSection } from './InternalColorSection';

type Props = { value: Inside; onChange: (value: Inside) => unknown };

export function InsideColor({ value, onChange }: Props) {
  const { adjustScale } = useKVStyles();
  const [hasFocus, setHasFocus] = useState(false);
  const note = noteOf(value, hasFocus);
  return (
    <View style={{ gap: adjustScale(12) }}>
      <InternalColorSection
        colorList={NEW_CAR_INTERNAL_COLOR_LIST}
        selectedColor={value.choice}
        onSelect={(choice) => onChange({ ...value, choice })}
      />
      {value.choice === TYPED && (
        <InternalColorInput
          value={value.typedName}
          isError={note.type === 'error'}
          onChangeText={(typedName) => onChange({ ...value, typedName })}
          onChangeFocus={setHasFocus}
        />
      )}
      <FeedbackMessage feedback={note} />
    </View>
  );
}
