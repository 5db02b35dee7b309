import { useRef, useState } from 'react';
import { ScrollView, View } from 'react-native';
import { type BottomSheetHandle, KVBottomSheet } from '@/design-system/KVBottomSheet';
import { KVButton } from '@/design-system/KVButton';
import { KVDivider } from '@/design-system/KVDivider';
import { KVText } from '@/design-system/KVText';
import { KVTextInput } from '@/design-system/KVTextInput';
import { useKVStyles } from '@/design-system/scaling';
import { TextInputView } from '@/design-system/TextInputView';
import type { CarText } from '../cars/carParts';
import { CommonPlateTextInput } from '../plate/CommonPlateTextInput';
import { isPlateNumber } from '../plate/plateNumber';
import type { CarChanges } from './useCarDraft';

type Form = {
  title: string;
  /** Missing for the plate, which has a field of its own kind. */
  label?: string;
  unit?: string;
  isDecimal?: boolean;
  /** Gets the text without spaces around it, like `apply`. */
  isComplete: (text: string) => boolean;
  apply: (text: string, unit?: string) => CarChanges;
};

const FORMS = {
  vehicleNumber: {
    title: '차량번호를 입력하면\n더 편하게 사용하실 수 있어요',
    isComplete: isPlateNumber,
    apply: (vehicleNumber) => ({ vehicleNumber }),
  },
  owner: {
    title: '소유자명을 입력해주세요',
    label: '소유자명',
    isComplete: (text) => text.length >= 2,
    apply: (owner) => ({ owner }),
  },
  officialFuelEconomy: {
    title: '공인연비를 입력해주세요',
    label: '공인연비',
    unit: 'km/L',
    isDecimal: true,
    // "1..2" is no number.
    isComplete: (text) => text !== '' && Number(text) >= 0,
    apply: (text, unit) => ({ officialFuelEconomy: `${text}${unit}` }),
  },
  carColor: {
    title: '차량 색상을 입력해주세요',
    label: '차량 색상',
    isComplete: (text) => text !== '',
    apply: (carColor) => ({ carColor }),
  },
} satisfies Partial<Record<CarText, Form>>;

export type TextMode = keyof typeof FORMS;
export const isTextMode = (name = ''): name is TextMode => name in FORMS;

type Props = {
  mode?: TextMode;
  /** The economy of an electric car has a unit of its own. */
  isElectric: boolean;
  onApply: (changes: CarChanges) => void;
  onClose: () => void;
};

/** A field for one fact of the car. It always opens empty. */
export function TextFormSheet({ mode, isElectric, onApply, onClose }: Props) {
  const sheet = useRef<BottomSheetHandle>(null);
  return (
    <KVBottomSheet
      ref={sheet}
      label={mode && FORMS[mode].title}
      visible={mode !== undefined}
      fullSize
      hasHeader
      hasBottomInsets={false}
      canCloseBackdropPress
      onClose={onClose}
    >
      {mode && (
        <Entry
          mode={mode}
          isElectric={isElectric}
          onApply={(changes) => {
            onApply(changes);
            sheet.current?.close();
          }}
        />
      )}
    </KVBottomSheet>
  );
}

function Entry({ mode, isElectric, onApply }: Omit<Props, 'onClose'> & { mode: TextMode }) {
  const [text, setText] = useState('');
  const trimmedText = text.trim();
  const { title, label, isDecimal, isComplete, apply, ...form }: Form = FORMS[mode];
  const unit = form.unit && isElectric ? 'km/kWh' : form.unit;
  const { adjustScale, basePadding } = useKVStyles();
  return (
    <TextInputView>
      <ScrollView bounces={false} keyboardShouldPersistTaps="handled">
        <KVText dp1 weight="700" accessibilityRole="header" containerStyle={{ padding: basePadding }}>
          {title}
        </KVText>
        {label ? (
          <>
            <KVDivider size={12} />
            <KVTextInput
              label={label}
              placeholder={title}
              unit={unit}
              inputMode={isDecimal ? 'decimal' : 'text'}
              value={text}
              onChangeText={(newText) => setText(isDecimal ? newText.replace(/[^\d.]/g, '') : newText)}
              containerStyle={{ padding: basePadding }}
            />
          </>
        ) : (
          <View style={{ padding: basePadding, paddingTop: adjustScale(12) }}>
            <CommonPlateTextInput plateNumber={text} onChangeText={setText} onValidChanged={() => {}} />
          </View>
        )}
      </ScrollView>
      <KVButton text="등록하기" disabled={!isComplete(trimmedText)} onPress={() => onApply(apply(trimmedText, unit))} />
    </TextInputView>
  );
}
