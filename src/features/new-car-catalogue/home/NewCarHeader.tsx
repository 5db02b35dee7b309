import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { KVImage } from '@/design-system/KVImage';
import { RowView } from '@/design-system/RowView';
import { useKVStyles } from '@/design-system/scaling';
import { NotificationIconButton } from '@/features/car-manage/public';
import { ApplyHistoryButton } from '@/features/new-car-history/public';

/** The home's header, which lies over the banner. */
export function NewCarHeader() {
  const { top } = useSafeAreaInsets();
  const { adjustScale, basePadding, navigationHeaderHeight } = useKVStyles();
  return (
    <RowView
      style={{
        position: 'absolute',
        top,
        left: 0,
        right: 0,
        zIndex: 1,
        height: navigationHeaderHeight,
        paddingHorizontal: basePadding,
      }}
    >
      <KVImage img="kavrin-logo-white" width={adjustScale(52)} height={adjustScale(32)} resizeMode="contain" />
      <RowView gap={16}>
        <ApplyHistoryButton />
        <NotificationIconButton entryPoint="newCarBuy" />
      </RowView>
    </RowView>
  );
}
