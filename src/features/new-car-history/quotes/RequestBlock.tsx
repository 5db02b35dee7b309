import { View } from 'react-native';
import { useAnalytics } from '@/api/analytics/useAnalytics';
import { paymentTypeNameEnum } from '@/api/rest/newCar';
import type { NewCarMatchingRequest } from '@/api/rest/newCar.types';
import { KVDivider } from '@/design-system/KVDivider';
import { KVIcon } from '@/design-system/KVIcon';
import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { applicationRows, inManwon } from '../applicationRows';
import { NewCarInfoTable } from '../car/NewCarInfoTable';
import { NewCarMatchingCarInfo } from '../car/NewCarMatchingCarInfo';
import { NewCarMatchingHistoryStatusIndicator } from './NewCarMatchingHistoryStatusIndicator';

type Props = { request: NewCarMatchingRequest; isExpanded: boolean; onToggle: (isExpanded: boolean) => unknown };

/** A quote request: a summary of two lines or, when the user has opened it, all answers. */
export function RequestBlock({ request, isExpanded, onToggle }: Props) {
  const { sendEvent } = useAnalytics();
  const { gray100, gray500, gray700, white, adjustScale, basePadding } = useResponsiveStyle();
  const price = inManwon(request.grade_price);
  return (
    <View style={{ padding: basePadding, paddingBottom: 0, gap: adjustScale(12), backgroundColor: white }}>
      <NewCarMatchingHistoryStatusIndicator matchingStatus={request.matching_status} />
      <NewCarMatchingCarInfo
        modelName={request.model_name}
        gradeName={request.grade_name}
        year={request.year}
        modelImgPath={request.model_img_path}
        brandImgPath={request.brand_img_path}
        labelData={
          isExpanded
            ? undefined
            : [
                { title: '차량가격', desc: price },
                { title: '구매방식', desc: paymentTypeNameEnum[request.payment_type] },
              ]
        }
      />
      {isExpanded && (
        <NewCarInfoTable
          tableData={[{ title: '차량가격', desc: [{ text: price }] }, ...applicationRows(request, gray500)]}
        />
      )}
      <KVDivider size={1} color={gray100} />
      <KVPressable
        aria-expanded={isExpanded}
        onPress={() => {
          sendEvent(
            isExpanded
              ? 'NEW_CAR_MATCHING_HISTORY_DETAIL_CLOSE_APPLICATION_CLICK'
              : 'NEW_CAR_MATCHING_HISTORY_DETAIL_VIEW_APPLICATION_CLICK',
          );
          onToggle(!isExpanded);
        }}
        style={{
          flexDirection: 'row',
          alignItems: 'center',
          // Narrow, because the tooltip of the sort row covers the right side.
          alignSelf: 'flex-start',
          paddingBottom: adjustScale(12),
        }}
      >
        <KVText b5 color={gray700}>
          {isExpanded ? '접기' : '신청서 보기'}
        </KVText>
        <KVIcon icon={isExpanded ? 'icon-caret-up-24' : 'icon-caret-down-24'} />
      </KVPressable>
    </View>
  );
}
