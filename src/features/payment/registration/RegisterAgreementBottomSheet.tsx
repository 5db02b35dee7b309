import { useQuery } from '@tanstack/react-query';
import { useRef } from 'react';
import { View } from 'react-native';
import { push } from '@/core/navigation';
import { FieldFeedback } from '@/design-system/FieldFeedback';
import { type BottomSheetHandle, KVBottomSheet } from '@/design-system/KVBottomSheet';
import { KVCheckBox } from '@/design-system/KVCheckBox';
import { KVHighlightText } from '@/design-system/KVHighlightText';
import { KVIcon } from '@/design-system/KVIcon';
import { KVIconButton } from '@/design-system/KVIconButton';
import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { NextButton } from '@/design-system/NextButton';
import { QueryView } from '@/design-system/QueryView';
import { RowView } from '@/design-system/RowView';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import type { AgreementRecord } from './agreementApi';
import { agreementQuery } from './queries';

type Props = {
  visible: boolean;
  /** Ids of the ticked agreements. */
  agreedIds: AgreementRecord['id'][];
  setAgreedIds: (ids: AgreementRecord['id'][]) => void;
  onPress: () => unknown;
  /** Whether sending the consent has failed. */
  error: boolean;
  isLoading: boolean;
  /** Called when the sheet has slid out. */
  onClose: () => void;
};

const createStyles = ({ adjustScale, basePadding, gray200 }: StyleValues) =>
  ({
    header: { padding: basePadding, paddingTop: adjustScale(28) },
    all: {
      marginHorizontal: basePadding,
      padding: adjustScale(16),
      borderWidth: 1,
      borderRadius: adjustScale(8),
      borderColor: gray200,
    },
    rows: { minHeight: adjustScale(132), paddingHorizontal: basePadding + adjustScale(16), paddingTop: adjustScale(8) },
    row: { paddingVertical: adjustScale(10) },
    name: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
    error: { paddingHorizontal: basePadding },
  }) as const;

/** Opens the agreement's own page. The sheet stays open below it. */
const openPage = ({ contentUri, name }: AgreementRecord) =>
  push('CommonWebView', { uri: contentUri ?? '', title: name, hasHeader: true, hasLoading: false });

/** The agreements before the first card. The user has to agree to all of them, also to those not marked as required. */
export function RegisterAgreementBottomSheet(props: Props) {
  const { visible, agreedIds, setAgreedIds, onPress, error, isLoading, onClose } = props;
  const { styles, adjustScale } = useResponsiveStyle(createStyles);
  const agreementList = useQuery(agreementQuery.getAgreementList());
  const sheet = useRef<BottomSheetHandle>(null);
  const ids = agreementList.data?.map(({ id }) => id) ?? [];
  const isAllAgreed = ids.length > 0 && ids.every((id) => agreedIds.includes(id));
  const toggle = (id: AgreementRecord['id']) =>
    setAgreedIds(agreedIds.includes(id) ? agreedIds.filter((agreedId) => agreedId !== id) : [...agreedIds, id]);
  return (
    <KVBottomSheet
      ref={sheet}
      label="카드 등록 약관"
      visible={visible}
      type="base"
      hasCloseButton
      hasBottomInsets="exact"
      onClose={onClose}
    >
      <RowView style={styles.header}>
        <KVText b2 weight="700" accessibilityRole="header">
          카드 정보를 등록할까요?
        </KVText>
        <KVIconButton icon="icon-close-small-24" label="닫기" onPress={() => sheet.current?.close()} />
      </RowView>
      <KVCheckBox
        b4
        weight="600"
        text="약관 전체 동의"
        checked={isAllAgreed}
        onCheck={() => setAgreedIds(isAllAgreed ? [] : ids)}
        containerStyle={styles.all}
      />
      <View style={[styles.rows, agreementList.isLoadingError && { minHeight: adjustScale(280) }]}>
        <QueryView query={agreementList} errorSubject="약관을">
          {(agreements) =>
            agreements.map((agreement) => (
              <RowView key={agreement.id} gap={12} style={styles.row}>
                <KVCheckBox
                  accessibilityLabel={agreement.name}
                  checked={agreedIds.includes(agreement.id)}
                  onCheck={() => toggle(agreement.id)}
                />
                <KVPressable
                  accessibilityLabel={`${agreement.name} 보기`}
                  disabled={!agreement.contentUri}
                  onPress={() => openPage(agreement)}
                  style={styles.name}
                >
                  <KVHighlightText
                    b5
                    text={agreement.isRequired ? `[필수] ${agreement.name}` : agreement.name}
                    highlightText="[필수]"
                    containerStyle={{ flexShrink: 1 }}
                  />
                  <KVIcon icon="icon-caret-right-24" />
                </KVPressable>
              </RowView>
            ))
          }
        </QueryView>
      </View>
      {error && (
        <FieldFeedback
          feedback={{ type: 'error', text: '오류가 발생했어요. 잠시 후 다시 시도해 주세요.' }}
          containerStyle={styles.error}
        />
      )}
      <NextButton
        text="동의하고 등록하기"
        hasTopBorderLine={false}
        disabled={!isAllAgreed}
        isLoading={isLoading}
        onPress={onPress}
      />
    </KVBottomSheet>
  );
}
