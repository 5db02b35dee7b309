import { useRef, useState } from 'react';
import type { BottomSheetHandle } from '@/design-system/KVBottomSheet';
import { KVDropDown } from '@/design-system/KVDropDown';
import { RadioBottomSheet } from '@/design-system/ui-kit';
import { WarrantyRenderItem, warrantyText } from '../choices/ChoiceCells';
import { NewCarRowListBottomSheet } from '../choices/NewCarRowListBottomSheet';
import { DIRECT_INPUT, NEW_CAR_INSTALLMENT_LIST, NEW_CAR_WARRANTY_PERCENT_LIST } from '../constants';
import { HopeAcceptanceRegion } from '../region/HopeAcceptanceRegion';
import type { PaymentSectionProps } from './paymentForm';
import { WarrantyPriceInput } from './WarrantyPriceInput';

export function Installment(props: PaymentSectionProps) {
  const { paymentForm, expectedCarPrice, onChangeForm } = props;
  const { contractPeriod, warrantyPercent, hopeAcceptanceRegion } = paymentForm;
  const periodSheet = useRef<BottomSheetHandle>(null);
  const [openedSheet, setOpenedSheet] = useState<'period' | 'warranty'>();
  const [shouldFocus, setShouldFocus] = useState(false);
  const closeSheet = () => setOpenedSheet(undefined);
  const isTyped = warrantyPercent?.id === DIRECT_INPUT;
  return (
    <>
      <KVDropDown
        label="할부기간"
        isRequired
        placeholder="할부기간 선택"
        value={contractPeriod?.text}
        onPress={() => setOpenedSheet('period')}
      />
      <KVDropDown
        label="선납금"
        isRequired
        placeholder="선납금 선택"
        value={
          warrantyPercent && !isTyped
            ? `${warrantyPercent.text} ${warrantyText(expectedCarPrice, warrantyPercent.id)}`
            : warrantyPercent?.text
        }
        onPress={() => setOpenedSheet('warranty')}
      />
      {isTyped && <WarrantyPriceInput {...props} shouldFocus={shouldFocus} />}
      <HopeAcceptanceRegion
        hopeAcceptanceRegion={hopeAcceptanceRegion}
        onSelect={(region) => onChangeForm({ hopeAcceptanceRegion: region })}
      />
      <RadioBottomSheet
        containerRef={periodSheet}
        visible={openedSheet === 'period'}
        headerTitle="할부기간"
        buttonList={NEW_CAR_INSTALLMENT_LIST}
        selectedId={contractPeriod?.id}
        onPressSelectButton={({ id, text }) => {
          onChangeForm({ contractPeriod: { id: String(id), text } });
          periodSheet.current?.close();
        }}
        onClose={closeSheet}
      />
      <NewCarRowListBottomSheet
        isVisible={openedSheet === 'warranty'}
        headerTitle="선납금"
        numColumns={2}
        optionList={NEW_CAR_WARRANTY_PERCENT_LIST}
        renderItem={(cell) => <WarrantyRenderItem {...cell} expectedCarPrice={expectedCarPrice} />}
        selectedItem={warrantyPercent}
        onPressSelectButton={(item) => {
          setShouldFocus(item.id === DIRECT_INPUT);
          onChangeForm({ warrantyPercent: item });
        }}
        onClose={closeSheet}
      />
    </>
  );
}
