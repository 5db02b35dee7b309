import { useLayoutEffect } from 'react';
import { ScrollView, View } from 'react-native';
import type { InspectionEstimationSummary } from '@/api/rest/vehicleInspection.types';
import { push, type ScreenProps } from '@/core/navigation';
import { pictureUrl } from '@/core/pictureUrl';
import { settings } from '@/core/settings';
import { KVButton } from '@/design-system/KVButton';
import { KVDivider } from '@/design-system/KVDivider';
import { KVImage } from '@/design-system/KVImage';
import { KVNavigationHeader } from '@/design-system/KVNavigationHeader';
import { KVNavigationToTopButton } from '@/design-system/KVNavigationToTopButton';
import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { PermissionNotice } from '@/design-system/PermissionNotice';
import { QueryView } from '@/design-system/QueryView';
import { RowView } from '@/design-system/RowView';
import { SubScreenView } from '@/design-system/SubScreenView';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { useVehicleInspectionData } from '../useVehicleInspectionData';
import { useReportExits } from './useReportExits';
import { VehicleInspectEstimation } from './VehicleInspectEstimation';
import { VehicleInspectSummaryList } from './VehicleInspectSummaryList';

const createStyles = ({ adjustScale, basePadding, gray50, gray100 }: StyleValues) =>
  ({
    photos: { flexGrow: 0 },
    photoRow: { padding: basePadding, gap: adjustScale(8) },
    photo: { borderRadius: adjustScale(8), overflow: 'hidden', backgroundColor: gray50 },
    content: { flexGrow: 1 },
    panel: { padding: basePadding, gap: adjustScale(16), borderTopWidth: 1, borderColor: gray100 },
    pill: {
      borderRadius: adjustScale(16),
      paddingHorizontal: adjustScale(12),
      paddingVertical: adjustScale(6),
      backgroundColor: gray100,
    },
  }) as const;

function VehicleInspectReportImagePanel({ imageList }: { imageList: string[] }) {
  const { styles, adjustScale } = useResponsiveStyle(createStyles);
  return (
    <ScrollView
      horizontal
      scrollsToTop={false}
      showsHorizontalScrollIndicator={false}
      style={styles.photos}
      contentContainerStyle={styles.photoRow}
    >
      {imageList.map((uri) => (
        <KVImage
          key={uri}
          uri={uri}
          width={adjustScale(240)}
          aspectRatio={4 / 3}
          resizeMode="cover"
          containerStyle={styles.photo}
        />
      ))}
    </ScrollView>
  );
}

type Props = { estimationId: string; report: InspectionEstimationSummary; openRepairShops: () => unknown };

function Report({ estimationId, report, openRepairShops }: Props) {
  const { images, summary, estimation } = report;
  const { styles, gray700 } = useResponsiveStyle(createStyles);
  return (
    <>
      <ScrollView contentContainerStyle={styles.content}>
        <VehicleInspectReportImagePanel
          imageList={images.flatMap(({ imageLink }) =>
            imageLink ? pictureUrl(imageLink, settings.KAVRIN_SERVICE_ASSETS_URL) : [],
          )}
        />
        <KVDivider size={12} />
        <VehicleInspectSummaryList summaryList={summary ?? []} />
      </ScrollView>
      <View style={styles.panel}>
        <RowView>
          <KVText b2 weight="700">
            견적서
          </KVText>
          <KVPressable onPress={() => push('VehicleInspectDetail', { estimationId })} style={styles.pill}>
            <KVText b5 weight="600" color={gray700}>
              세부내역 보기
            </KVText>
          </KVPressable>
        </RowView>
        <VehicleInspectEstimation {...estimation} />
        <KVButton text="주변 정비소 추천" size="padding-width" onPress={openRepairShops} />
      </View>
    </>
  );
}

/** The report on a damaged car: its photos, its damages and the repair's cost. */
export default function VehicleInspectSummaryScreen({ navigation, route }: ScreenProps<'VehicleInspectSummary'>) {
  const { estimationId } = route.params;
  const { estimationSummary } = useVehicleInspectionData(estimationId);
  const { closeReport, openRepairShops, permissionPrompts } = useReportExits(estimationId);
  useLayoutEffect(
    () =>
      navigation.setOptions({
        header: (props) => (
          <KVNavigationHeader {...props} rightComponent={<KVNavigationToTopButton onPress={closeReport} />} />
        ),
      }),
    [navigation, closeReport],
  );
  return (
    <SubScreenView>
      <QueryView query={estimationSummary} errorSubject="리포트를">
        {(report) => <Report estimationId={estimationId} report={report} openRepairShops={openRepairShops} />}
      </QueryView>
      <PermissionNotice {...permissionPrompts} />
    </SubScreenView>
  );
}
