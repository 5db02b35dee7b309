import { useAnalytics } from '@/api/analytics/useAnalytics';
import type { CarModel } from '@/api/queries/cars.types';
import { KVPressable } from '@/design-system/KVPressable';
import { KVTextInput } from '@/design-system/KVTextInput';
import { FullScreenModal } from '@/design-system/ui-kit';
import { useBottomSheet } from '@/design-system/useBottomSheet';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { ModelSearch } from './ModelSearch';

type Props = { placeholder: string; modelList: readonly CarModel[]; onSelect: (model: CarModel) => unknown };

/** Looks like a search field; a tap opens the search over the whole screen. */
export function SearchModelInput({ placeholder, modelList, onSelect }: Props) {
  const { isVisible, openSheet, closeSheet } = useBottomSheet();
  const { sendEvent } = useAnalytics();
  const { gray50, white, adjustScale, basePadding } = useResponsiveStyle();
  return (
    <>
      <KVPressable
        accessibilityLabel={placeholder}
        onPress={() => {
          sendEvent('NEW_CAR_SEARCH_CAR_GRADE_CLICK');
          openSheet();
        }}
        style={{ paddingHorizontal: basePadding, paddingVertical: adjustScale(12), backgroundColor: gray50 }}
      >
        <KVTextInput
          isSearch
          isDefaultReverseStyle
          editable={false}
          // Taps go to the `KVPressable` around the field.
          inputPointerEventsNone="none"
          placeholder={placeholder}
          textContainerStyle={{ backgroundColor: white }}
        />
      </KVPressable>
      <FullScreenModal visible={isVisible} animationType="slide" hasHeader={false} onBack={closeSheet}>
        <ModelSearch
          placeholder={placeholder}
          modelList={modelList}
          onCancel={closeSheet}
          onSelect={(model) => {
            closeSheet();
            onSelect(model);
          }}
        />
      </FullScreenModal>
    </>
  );
}
