import { useState } from 'react';
import { View } from 'react-native';
import { useAnalytics } from '@/api/analytics/useAnalytics';
import { suggestCompanies } from '@/core/companyNames';
import { push, type ScreenProps } from '@/core/navigation';
import { FormView } from '@/design-system/FormView';
import { KVButton } from '@/design-system/KVButton';
import { KVLoadingModal } from '@/design-system/KVLoadingModal';
import { KVText } from '@/design-system/KVText';
import { KVTextInput } from '@/design-system/KVTextInput';
import { PageHeading } from '@/design-system/PageHeading';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { keyboard } from '@/platform/keyboard';
import { CommonAutoComplete } from '../pickers/CommonAutoComplete';
import { CommonPlateTextStatic } from '../plate/CommonPlateTextStatic';
import { CarRegistOwnerTypeSelector } from './CarRegistOwnerTypeSelector';
import { ManualLink } from './ManualLink';
import { type OwnerType, ownerTypes } from './ownerTypes';
import { useOwnerRegistration } from './useOwnerRegistration';

const createStyles = ({ adjustScale }: StyleValues) => ({
  heading: { marginTop: adjustScale(16), gap: adjustScale(8) },
  fields: { marginTop: adjustScale(24), gap: adjustScale(12) },
});

const MISMATCH = { type: 'error', text: '일치하지 않는 소유자명이에요. 다시 한 번 확인해주세요.' };

export default function CarRegistOwnerInputScreen({ route }: ScreenProps<'CarRegistOwnerInput'>) {
  const { plateNumber, additionalProcess } = route.params;
  const { styles, gray500 } = useResponsiveStyle(createStyles);
  const { sendEvent } = useAnalytics();
  const { owner, changeOwner, isComplete, isMismatch, isWaiting, lookUp } = useOwnerRegistration(route.params);
  const [ownerType, setOwnerType] = useState<OwnerType>('personal');
  const [hasFocus, setFocus] = useState(false);
  const [isScrollingSuggestions, setScrollingSuggestions] = useState(false);

  const { description, placeholder } = ownerTypes.find((type) => type.ownerType === ownerType) ?? {};
  const isPersonal = ownerType === 'personal';
  const suggestions = isPersonal || owner === '' ? [] : suggestCompanies(owner);
  // After a refusal the field has lost the focus, and the right name may be among the suggestions.
  const hasSuggestions = hasFocus ? !isPersonal && owner !== '' : isMismatch && suggestions.length > 0;
  return (
    <FormView
      // A touch that only scrolls the suggestions must not close the keyboard: they would disappear with it.
      keyboardShouldPersistTaps={isScrollingSuggestions ? 'always' : 'handled'}
      footer={
        <>
          {/* The registry may not know the car at all. */}
          {isMismatch && <ManualLink onPress={() => push('CarRegistManual', { additionalProcess })} />}
          <KVButton text="조회하기" disabled={!isComplete} onPress={lookUp} />
        </>
      }
    >
      <CommonPlateTextStatic plateNumber={plateNumber} />
      <View style={styles.heading}>
        <PageHeading>소유자 정보를 알려주세요</PageHeading>
        <KVText b5 color={gray500}>
          {description}
        </KVText>
      </View>
      <View style={styles.fields}>
        <CarRegistOwnerTypeSelector selected={ownerType} ownerTypes={ownerTypes} onTypePress={setOwnerType} />
        <KVTextInput
          value={owner}
          placeholder={placeholder}
          hasClearButton={isPersonal}
          hasList={!isPersonal}
          isError={isMismatch}
          feedback={isMismatch ? MISMATCH : undefined}
          onChangeText={changeOwner}
          onClearPress={() => changeOwner('')}
          onFocus={() => {
            setFocus(true);
            sendEvent(isPersonal ? 'MY_CAR_REGIST_INPUT_OWNER_CLICK' : 'MY_CAR_REGIST_INPUT_COMPANY_OWNER_CLICK');
          }}
          onBlur={() => setFocus(false)}
        />
        {hasSuggestions && (
          <CommonAutoComplete
            autoCompleteList={suggestions}
            inputValue={owner}
            onAutoCompletePress={(name) => {
              changeOwner(name);
              keyboard.dismiss();
            }}
            onScroll={() => setScrollingSuggestions(true)}
            onScrollEnd={() => setScrollingSuggestions(false)}
          />
        )}
      </View>
      <KVLoadingModal visible={isWaiting} desc={'내 차 정보를 가져올게요\n잠시만 기다려주세요'} />
    </FormView>
  );
}
