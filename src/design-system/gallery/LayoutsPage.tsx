import { useState } from 'react';
import { View } from 'react-native';
import { GNBMenuSectionItem } from '../GNBMenuSectionItem';
import { KVBlur } from '../KVBlur';
import { KVBottomTabHeader } from '../KVBottomTabHeader';
import { KVDivider } from '../KVDivider';
import { KVImage } from '../KVImage';
import { KVNavigationHeader } from '../KVNavigationHeader';
import { KVNavigationHeaderButton } from '../KVNavigationHeaderButton';
import { KVNavigationToTopButton } from '../KVNavigationToTopButton';
import { KVText } from '../KVText';
import { KVTextInput } from '../KVTextInput';
import { RowView } from '../RowView';
import { FieldSectionLayout } from '../ui-kit/FieldSectionLayout';
import { FixedTransparentNavigation } from '../ui-kit/FixedTransparentNavigation';
import { InputValidation } from '../ui-kit/InputValidation';
import { InputWrapper } from '../ui-kit/InputWrapper';
import { ListItem } from '../ui-kit/ListItem';
import { ResultNotificationLayout } from '../ui-kit/ResultNotificationLayout';
import { SectionLayout } from '../ui-kit/SectionLayout';
import { RoundTag } from '../ui-kit/tags';
import { Sample } from './Sample';

const FIELDS = [
  { id: 'name', label: '모델', value: '그랜저 하이브리드' },
  { id: 'grade', label: '등급', value: '캘리그래피' },
  { id: 'colour', label: '색상', value: '세레니티 화이트 펄' },
];

export default function LayoutsPage() {
  const [name, setName] = useState('');
  const [backs, setBacks] = useState(0);
  const navigation = { goBack: () => setBacks(backs + 1) };
  return (
    <View style={{ gap: 24 }}>
      <Sample name="KVBottomTabHeader" isWide>
        <KVBottomTabHeader
          title="내차관리"
          rightComponent={<KVNavigationHeaderButton text="설정" onPress={() => {}} />}
        />
      </Sample>
      <Sample name="KVNavigationHeader, KVNavigationToTopButton" isWide>
        <KVNavigationHeader
          navigation={navigation}
          options={{ title: `뒤로 ${backs}번` }}
          rightComponent={<KVNavigationToTopButton onPress={() => setBacks(0)} />}
        />
        <KVNavigationHeader
          navigation={navigation}
          options={{ title: '제목이 아주 길어도 화살표 앞에서 끝나는 머리글' }}
          rightComponent={<KVNavigationHeaderButton text="완료" onPress={() => {}} />}
        />
        <KVNavigationHeader navigation={navigation} options={{ title: '첫 화면' }} hasGoBack={false} />
      </Sample>
      <Sample name="KVImage, FixedTransparentNavigation" isWide>
        <View>
          <KVImage img="grenadier-home-banner" fullWidth aspectRatio={1005 / 420} />
          <FixedTransparentNavigation navigation={navigation} />
        </View>
      </Sample>
      <Sample name="KVBlur" isWide>
        <View style={{ height: 120, overflow: 'hidden', alignItems: 'center', justifyContent: 'center' }}>
          <KVImage img="grenadier-home-banner" fullWidth height={120} containerStyle={{ width: '100%' }} />
          <KVBlur blurAmount={4} height={120} />
        </View>
      </Sample>
      <Sample name="GNBMenuSectionItem" isWide>
        <GNBMenuSectionItem menu={{ icon: 'icon-car-24', menuText: '메뉴 한 줄' }} onPress={() => {}} />
      </Sample>
      <Sample name="SectionLayout" isWide>
        <SectionLayout title="제목만" onPressMore={() => {}}>
          <KVText b4>구역의 내용</KVText>
        </SectionLayout>
        <KVDivider size={8} />
        <SectionLayout
          title="제목과 설명"
          description="제목 아래 한 줄 설명"
          onPressMore={() => {}}
          backgroundColor="gray50"
        >
          <KVText b4>바탕색이 있는 구역</KVText>
        </SectionLayout>
        <SectionLayout title="제목만 들여 씀" hasBasePadding={false} hasTitleHorizontalPadding onPressMore={() => {}}>
          <KVText b4>내용은 화면 끝까지</KVText>
        </SectionLayout>
      </Sample>
      <Sample name="FieldSectionLayout" isWide>
        <FieldSectionLayout
          title="선택한 차량"
          itemList={FIELDS}
          fieldHeaderComponent={
            <RowView justifyContent="flex-start">
              <RoundTag>견적 요청</RoundTag>
            </RowView>
          }
          renderItem={({ label, value }) => (
            <RowView style={{ paddingVertical: 12 }}>
              <KVText b5 color="#6B7280">
                {label}
              </KVText>
              <KVText b5>{value}</KVText>
            </RowView>
          )}
          button={{ text: '전체 보기', onPress: () => {} }}
        />
      </Sample>
      <Sample name="InputWrapper, InputValidation, ListItem" isWide>
        <SectionLayout title="입력과 안내">
          <InputWrapper label="이름" isRequired>
            <KVTextInput value={name} onChangeText={setName} placeholder="이름을 입력해 주세요" />
          </InputWrapper>
          <View style={{ gap: 8, paddingVertical: 8 }}>
            <InputValidation type="error" message="휴대폰 번호를 다시 확인해 주세요." />
            <InputValidation type="success" message="사용할 수 있는 이름이에요." />
            <InputValidation type="info" message="영업일 기준 하루 안에 연락드려요." />
          </View>
          <ListItem text="기본 표시가 붙은 안내 문장이 두 줄로 길어지면 표시 아래로 들어가지 않고 글자에 맞춰져요." />
          <ListItem mark="1." text="표시를 바꾼 회색 줄" color="gray500" />
        </SectionLayout>
      </Sample>
      <Sample name="ResultNotificationLayout" isWide>
        <ResultNotificationLayout
          type="success"
          title="상담 신청 완료"
          description={'담당자가 확인하고\n곧 연락드릴게요.'}
          buttonList={[{ text: '홈으로', variant: 'outline-secondary' }, { text: '내역 보기' }]}
          containerStyle={{ paddingHorizontal: 20, paddingTop: 40 }}
        />
        <ResultNotificationLayout
          type="error"
          title="신청하지 못했어요"
          description="잠시 후 다시 시도해 주세요."
          containerStyle={{ paddingTop: 40 }}
        />
      </Sample>
    </View>
  );
}
