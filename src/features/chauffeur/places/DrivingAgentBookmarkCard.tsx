import type { IconKey } from '@/design-system/assetRegistry';
import { Button } from '@/design-system/ui-kit';
import type { FavoritePlaceType } from '../drivingAgentApi.types';
import { DrivingAgentLocationInfoBox } from './DrivingAgentLocationInfoBox';
import type { DrivingAgentLocation } from './drivingAgentLocation';

/** The cards have the pale icons also for places that are registered. */
const KINDS: Record<FavoritePlaceType, { icon: IconKey; name?: string }> = {
  HOME: { icon: 'icon-bookmark-home-disabled-16', name: '집' },
  OFFICE: { icon: 'icon-bookmark-company-disabled-16', name: '회사' },
  ETC: { icon: 'icon-bookmark-24' },
};

type Props = {
  type: FavoritePlaceType;
  location?: DrivingAgentLocation;
  onButtonPress: () => unknown;
  onPress: () => unknown;
};

/** A favourite place. Home and office have a card also before they are registered. */
export function DrivingAgentBookmarkCard({ type, location, onButtonPress, onPress }: Props) {
  const { icon, name } = KINDS[type];
  return (
    <DrivingAgentLocationInfoBox
      icon={icon}
      name={name ?? location?.buildingName ?? ''}
      address={location?.address}
      onPress={onPress}
    >
      <Button
        text={location ? '삭제' : '등록'}
        isIrreversible={!!location}
        variant="solid-secondary"
        size={32}
        onPress={onButtonPress}
        style={{ paddingHorizontal: 12 }}
      />
    </DrivingAgentLocationInfoBox>
  );
}
