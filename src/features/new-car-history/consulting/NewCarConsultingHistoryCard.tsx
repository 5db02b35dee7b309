import { View } from 'react-native';
import { paymentTypeNameEnum } from '@/api/rest/newCar';
import type { NewCarConsultingRequest } from '@/api/rest/newCar.types';
import { CONSULTING_TYPE } from '@/core/constants/newCar';
import { addCommas, formatTwoYear } from '@/core/format';
import { KVDivider } from '@/design-system/KVDivider';
import { KVText } from '@/design-system/KVText';
import { RowView } from '@/design-system/RowView';
import { useKVStyles } from '@/design-system/scaling';
import { useKVTheme } from '@/design-system/theme';
import { NewCarConsultingHistoryCardButton } from '../car/NewCarConsultingHistoryCardButton';
import { NewCarMatchingCarInfo } from '../car/NewCarMatchingCarInfo';

/** Length to which the first of several options is cut. */
const OPTION_LENGTH = 9;

function optionSummary(options?: string[] | null) {
  const [first = '', ...others] = options ?? [];
  return others.length ? `${first.slice(0, OPTION_LENGTH)}... 외 ${others.length}개` : first;
}

type Row = { title: string; desc?: string | null; isDiscount?: true };

function rowsOf(consultation: NewCarConsultingRequest): Row[] {
  const { consulting_type, payment_type, vehicle_discount_amount, expected_car_price } = consultation;
  const method = paymentTypeNameEnum[payment_type];
  const options = optionSummary(consultation.options);
  if (consulting_type === 'SALE_CAR') {
    return [
      { title: '구매방식', desc: method },
      { title: '외장색상', desc: consultation.exterior_color_name },
      { title: '추가옵션', desc: options },
    ];
  }
  if (consulting_type !== 'MATCHING_DOMESTIC' && vehicle_discount_amount) {
    return [
      { title: '구매방식', desc: method },
      { title: '제안 할인금액', desc: `-${addCommas(vehicle_discount_amount)}원`, isDiscount: true },
    ];
  }
  const months = consultation.contract_period || consultation.installment_period;
  return [
    { title: '구매방식', desc: months ? `${method} (${months}개월)` : method },
    { title: '선택옵션', desc: options },
    { title: '예상 차량가격', desc: `${addCommas(expected_car_price ?? 0)}원` },
  ];
}

function Colours({ outside, inside }: { outside?: string | null; inside?: string | null }) {
  const { gray200, gray400, gray700 } = useKVTheme();
  const { adjustScale } = useKVStyles();
  const rows = [
    ['외장', outside],
    ['내장', inside],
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
  consultingData: NewCarConsultingRequest;
  onDetailPress: () => unknown;
  onReviewWritePress: () => unknown;
  onReviewDetailPress: () => unknown;
};

/** A consultation. When it is over, a button leads to its review. */
export function NewCarConsultingHistoryCard(props: Props) {
  const { consultingData, onDetailPress, onReviewWritePress, onReviewDetailPress } = props;
  const { consulting_type, payment_type, consulting_status, consulting_review_count, year } = consultingData;
  const { error, gray100, gray400, gray700, green50, green500, green600, white } = useKVTheme();
  const { adjustScale } = useKVStyles();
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
        {`${CONSULTING_TYPE[consulting_type]} - ${paymentTypeNameEnum[payment_type] ?? ''}`}
      </KVText>
      <NewCarMatchingCarInfo
        isBrandIcon
        modelName={consultingData.model_name}
        gradeName={consultingData.grade_name}
        year={isSaleCar ? year : formatTwoYear(Number(year))}
        brandImgPath={consultingData.brand_img_path}
        modelImgPath={(!isSaleCar && consultingData.car_img_path) || consultingData.model_img_path}
      />
      {!isSaleCar && <Colours outside={consultingData.exterior_color_name} inside={consultingData.inner_color_name} />}
      <KVDivider size={1} color={gray100} />
      {rowsOf(consultingData).map(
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
