import { View } from 'react-native';
import { paymentTypeNameEnum } from '@/api/rest/newCar';
import type { NewCarConsultingRequestItem } from '@/api/rest/newCar.types';
import { CONSULTING_TYPE } from '@/core/constants/newCar';
import { formatTwoYear } from '@/core/format';
import { KVDivider } from '@/design-system/KVDivider';
import { KVText } from '@/design-system/KVText';
import { RowView } from '@/design-system/RowView';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { NewCarConsultingHistoryCardButton } from '../car/NewCarConsultingHistoryCardButton';
import { NewCarMatchingCarInfo } from '../car/NewCarMatchingCarInfo';
import { consultationRows } from './consultationRows';

type Colors = { exteriorColor?: string | null; interiorColor?: string | null };

function ColorRows({ exteriorColor, interiorColor }: Colors) {
  const { gray200, gray400, gray700, adjustScale } = useResponsiveStyle();
  const rows = [
    ['외장', exteriorColor],
    ['내장', interiorColor],
  ] as const;
  return (
    <View style={{ gap: adjustScale(2), paddingLeft: adjustScale(8), borderLeftWidth: 2, borderColor: gray200 }}>
      {rows.map(([label, name]) => (
        <RowView key={label} gap={8} justifyContent="flex-start">
          <KVText dt1 color={gray400}>
            {label}
          </KVText>
          <KVText dt1 color={gray700} numberOfLines={1} containerStyle={{ flexShrink: 1 }}>
            {name || '미정'}
          </KVText>
        </RowView>
      ))}
    </View>
  );
}

type Props = {
  consultingData: NewCarConsultingRequestItem;
  onDetailPress: () => unknown;
  onReviewWritePress: () => unknown;
  onReviewDetailPress: () => unknown;
};

/** A consultation. When it is over, a button leads to its review. */
export function NewCarConsultingHistoryCard(props: Props) {
  const { consultingData, onDetailPress, onReviewWritePress, onReviewDetailPress } = props;
  const { consulting_type, payment_type, consulting_status, consulting_review_count, year } = consultingData;
  const { error, gray100, gray400, gray700, green50, green500, green600, white, adjustScale } = useResponsiveStyle();
  const isSaleCar = consulting_type === 'SALE_CAR';
  return (
    <View
      style={{
        gap: adjustScale(12),
        padding: adjustScale(16),
        borderRadius: adjustScale(12),
        backgroundColor: white,
      }}
    >
      <KVText dt1 color={gray400}>
        {`${CONSULTING_TYPE[consulting_type] ?? ''} - ${paymentTypeNameEnum[payment_type] ?? ''}`}
      </KVText>
      <NewCarMatchingCarInfo
        isBrandIcon
        modelName={consultingData.model_name}
        gradeName={consultingData.grade_name}
        // "2025년형" for a car in stock, else "25년형".
        year={isSaleCar ? year : year && formatTwoYear(year)}
        brandImgPath={consultingData.brand_img_path}
        // A car in stock shows its model's picture here, as in the lists of such cars.
        modelImgPath={(!isSaleCar && consultingData.car_img_path) || consultingData.model_img_path}
      />
      {!isSaleCar && (
        <ColorRows exteriorColor={consultingData.exterior_color_name} interiorColor={consultingData.inner_color_name} />
      )}
      <KVDivider size={1} color={gray100} />
      {consultationRows(consultingData).map(
        ({ title, desc, isDiscount }) =>
          !!desc && (
            <RowView key={title} gap={12}>
              <KVText b5 color={gray400}>
                {title}
              </KVText>
              <KVText b5 color={isDiscount ? error : gray700} textAlign="right" containerStyle={{ flexShrink: 1 }}>
                {desc}
              </KVText>
            </RowView>
          ),
      )}
      <RowView gap={8}>
        <NewCarConsultingHistoryCardButton text="내역 상세보기" onPress={onDetailPress} />
        {consulting_status === 'COMPLETE' &&
          (consulting_review_count ? (
            <NewCarConsultingHistoryCardButton
              text="작성한 후기 보기"
              buttonColor={white}
              underlayColor={green50}
              borderColor={green500}
              fontColor={green500}
              onPress={onReviewDetailPress}
            />
          ) : (
            <NewCarConsultingHistoryCardButton
              text="후기 작성하기"
              buttonColor={green500}
              underlayColor={green600}
              fontColor={white}
              onPress={onReviewWritePress}
            />
          ))}
      </RowView>
    </View>
  );
}
