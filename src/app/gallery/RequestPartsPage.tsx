import { useState } from 'react';
import { View } from 'react-native';
import { push } from '@/core/navigation';
import { CloseHeader } from '@/design-system/CloseHeader';
import { FeedbackMessage } from '@/design-system/FeedbackMessage';
import { Sample } from '@/design-system/gallery/Sample';
import { InputLabel } from '@/design-system/InputLabel';
import { KVDropDown } from '@/design-system/KVDropDown';
import { NewCarMultilineInput } from '@/design-system/NewCarMultilineInput';
import { NextButton } from '@/design-system/NextButton';
import { QuitHeader } from '@/design-system/QuitHeader';
import { VehicleInspectStarPanel } from '@/design-system/VehicleInspectStarPanel';
import { WarrantyRenderItem } from '@/features/new-car-request/choices/ChoiceCells';
import { NewCarRowListBottomSheet } from '@/features/new-car-request/choices/NewCarRowListBottomSheet';
import { NewCarTermsOfUseSection } from '@/features/new-car-request/terms/NewCarTermsOfUseSection';
import {
  NEW_CAR_TERMS_OF_USE_IMMEDIATELY_CAR_PRIVACY_3RD,
  NEW_CAR_TERMS_OF_USE_PRIVACY,
} from '@/features/sale-cars/form/consentTexts';
import { NewCaImmediatelyNotice } from '@/features/sale-cars/form/NewCaImmediatelyNotice';
import { NewCarListBottomSheet } from '@/features/sale-cars/form/NewCarListBottomSheet';
import { NewCarSaleCarTermsOfUse } from '@/features/sale-cars/form/NewCarSaleCarTermsOfUse';

const MONTHS = ['12', '24', '36', '48', '60'].map((id) => ({ id, text: `${id}개월` }));
const PERCENT = [
  ...['0', '10', '20', '30', '40'].map((id) => ({ id, text: `${id}%` })),
  { id: '직접입력', text: '직접입력' },
];
const JOBS = ['개인', '개인사업자', '법인사업자', '기타'].map((text) => ({ id: text, text }));
const MAX_LENGTH = 100;

const openTerms = (title: string, source: string) => push('NewCarTermsOfUse', { title, source });
const header = { navigation: { goBack: () => {} } };

function Sheets() {
  const [open, setOpen] = useState('');
  const [selectedItems, setSelectedItems] = useState<Record<string, { id: string; text: string }>>({});
  const sheetProps = (name: string) => ({
    isVisible: open === name,
    headerTitle: name,
    onClose: () => setOpen(''),
  });
  const choiceProps = (name: string) => ({
    selectedItem: selectedItems[name],
    onPressSelectButton: (item: { id: string; text: string }) => setSelectedItems({ ...selectedItems, [name]: item }),
  });
  return (
    <View style={{ gap: 12 }}>
      {['계약기간', '선납금', '재직구분'].map((name) => (
        <KVDropDown
          key={name}
          label={name}
          isRequired
          placeholder={`${name} 선택`}
          value={selectedItems[name]?.text}
          onPress={() => setOpen(name)}
        />
      ))}
      <NewCarRowListBottomSheet {...sheetProps('계약기간')} {...choiceProps('계약기간')} optionList={MONTHS} />
      <NewCarRowListBottomSheet
        {...sheetProps('선납금')}
        {...choiceProps('선납금')}
        optionList={PERCENT}
        numColumns={2}
        renderItem={(cell) => <WarrantyRenderItem {...cell} expectedCarPrice={35_000_000} />}
      />
      <NewCarListBottomSheet
        {...sheetProps('재직구분')}
        list={JOBS}
        selectedList={selectedItems.재직구분?.id ?? ''}
        buttonDisabled={!selectedItems.재직구분}
        onPressListItem={(id) => setSelectedItems({ ...selectedItems, 재직구분: { id, text: id } })}
      />
    </View>
  );
}

function Consents() {
  const [[hasPrivacy, hasPrivacy3rd], setConsents] = useState([false, false]);
  const [isNoticeOpen, setIsNoticeOpen] = useState(false);
  const consentProps = {
    isAllCheck: hasPrivacy && hasPrivacy3rd,
    isPrivacyCheck: hasPrivacy,
    isPrivacy3rdCheck: hasPrivacy3rd,
    onPressAll: () => setConsents(hasPrivacy && hasPrivacy3rd ? [false, false] : [true, true]),
    onPressPrivacy: () => setConsents([!hasPrivacy, hasPrivacy3rd]),
    onPressPrivacy3rd: () => setConsents([hasPrivacy, !hasPrivacy3rd]),
  };
  return (
    <View style={{ gap: 24 }}>
      <NewCarTermsOfUseSection {...consentProps} isMatching />
      <View style={{ paddingHorizontal: 20 }}>
        <NewCaImmediatelyNotice isOpen={isNoticeOpen} onPress={() => setIsNoticeOpen(!isNoticeOpen)} />
      </View>
      <NewCarSaleCarTermsOfUse
        {...consentProps}
        onNavigatePrivacy={() => openTerms('개인정보 수집 및 이용에 관한 동의', NEW_CAR_TERMS_OF_USE_PRIVACY)}
        onNavigatePrivacy3rd={() =>
          openTerms('개인정보 제3자 제공 동의', NEW_CAR_TERMS_OF_USE_IMMEDIATELY_CAR_PRIVACY_3RD)
        }
      />
    </View>
  );
}

export default function RequestPartsPage() {
  const [text, setText] = useState('');
  const [hasFocus, setHasFocus] = useState(false);
  const [score, setScore] = useState(3);
  const isTooLong = text.length > MAX_LENGTH;
  return (
    <View style={{ gap: 24 }}>
      <Sample name="QuitHeader, CloseHeader" isWide>
        <View>
          <QuitHeader {...header} options={{ title: '상담 신청' }} isConsulting onQuit={() => {}} />
          <CloseHeader {...header} options={{ title: '개인정보 제3자 제공 동의' }} />
        </View>
      </Sample>
      <Sample name="InputLabel">
        <InputLabel label="고객정보" isRequired />
      </Sample>
      <Sample name="NewCarMultilineInput">
        <NewCarMultilineInput
          label="추가 문의사항"
          placeholder="(선택) 딜러에게 궁금한 점이나 요청하고 싶은 내용을 입력해주세요"
          maxTextLength={MAX_LENGTH}
          value={text}
          onChangeText={setText}
          feedback={isTooLong ? { type: 'error', text: `${MAX_LENGTH}자 이하로 입력해주세요` } : undefined}
          hasFocus={hasFocus}
          onFocus={() => setHasFocus(true)}
          onBlur={() => setHasFocus(false)}
        />
      </Sample>
      <Sample name="FeedbackMessage">
        <View>
          {['success', 'info', 'error', 'blueInfo', 'other'].map((type) => (
            <FeedbackMessage key={type} feedback={{ type, text: '상담 시 자세하게 안내해드릴게요' }} />
          ))}
        </View>
      </Sample>
      <Sample name="VehicleInspectStarPanel">
        <VehicleInspectStarPanel score={score} onStarPress={setScore} />
        <VehicleInspectStarPanel score={score} starColor="#FFCC00" onStarPress={setScore} />
      </Sample>
      <Sample name="NewCarRowListBottomSheet, NewCarListBottomSheet">
        <Sheets />
      </Sample>
      <Sample
        name="PrivacyConsents, FoldingNotice, NewCarTermsOfUseSection, NewCaImmediatelyNotice, NewCarSaleCarTermsOfUse"
        isWide
      >
        <Consents />
      </Sample>
      <Sample name="NextButton" isWide>
        <View>
          <NextButton text="다음" />
          <NextButton text="상담 받아보기" disabled />
          <NextButton text="견적 다시 받기" isBorderButton hasTopBorderLine={false} />
        </View>
      </Sample>
    </View>
  );
}
