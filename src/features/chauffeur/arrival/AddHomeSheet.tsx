import { useRef } from 'react';
import { View } from 'react-native';
import { DEFAULT_NETWORK_ERROR_PARAM, dialogHost } from '@/core/dialog';
import { type BottomSheetHandle, KVBottomSheet } from '@/design-system/KVBottomSheet';
import { KVText } from '@/design-system/KVText';
import { Button } from '@/design-system/ui-kit';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { type DrivingAgentLocation, toNewFavorite } from '../places/drivingAgentLocation';
import { useDrivingAgentFavoritePlaceCreate } from '../places/writes';
import { showDoneToast } from '../showDoneToast';

const createStyles = ({ adjustScale, basePadding, gray50 }: StyleValues) => ({
  content: { paddingTop: adjustScale(32), paddingHorizontal: basePadding },
  desc: { marginTop: adjustScale(8) },
  place: {
    marginVertical: adjustScale(24),
    padding: adjustScale(16),
    borderRadius: adjustScale(12),
    gap: adjustScale(4),
    backgroundColor: gray50,
  },
});

/** Offers to save a place as the user's home. */
export function AddHomeSheet({ place, onClose }: { place: DrivingAgentLocation; onClose: () => void }) {
  const { styles, gray500 } = useResponsiveStyle(createStyles);
  const sheet = useRef<BottomSheetHandle>(null);
  const { write } = useDrivingAgentFavoritePlaceCreate();
  const { buildingName, address } = place;

  const save = () =>
    write(toNewFavorite(place, 'HOME'), {
      onSuccess: () => {
        showDoneToast('주소 등록이 완료되었어요.');
        sheet.current?.close();
      },
      onError: () => dialogHost.open({ ...DEFAULT_NETWORK_ERROR_PARAM, title: '집 주소를 등록하지 못했어요' }),
    });
  return (
    <KVBottomSheet ref={sheet} label="집 주소 등록" visible type="base" canCloseBackdropPress onClose={onClose}>
      <View style={styles.content}>
        <KVText b2 weight="700" textAlign="center">
          도착지를 집으로 등록해보세요!
        </KVText>
        <KVText b4 color={gray500} textAlign="center" containerStyle={styles.desc}>
          {'도착지를 집으로 등록하시면 다음 이용시에\n더욱 편리하게 이용할 수 있어요'}
        </KVText>
        <View style={styles.place}>
          {!!buildingName && (
            <KVText b4 weight="700">
              {buildingName}
            </KVText>
          )}
          <KVText b5 color={gray500}>
            {address}
          </KVText>
        </View>
        <Button text="집 주소 등록하기" isIrreversible onPress={save} />
      </View>
    </KVBottomSheet>
  );
}
