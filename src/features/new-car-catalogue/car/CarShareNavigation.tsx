import { closeAllScreens } from '@/core/navigation';
import { KVIconButton } from '@/design-system/KVIconButton';
import { KVNavigationHeader, type KVNavigationHeaderProps } from '@/design-system/KVNavigationHeader';
import { RowView } from '@/design-system/RowView';

type Props = KVNavigationHeaderProps & {
  /** Adds a button that leads back to the tabs. */
  hasHome?: boolean;
  onPressShare: () => unknown;
};

/** A header with a share button. */
export const CarShareNavigation = ({ hasHome = false, onPressShare, ...header }: Props) => (
  <KVNavigationHeader
    {...header}
    rightComponent={
      <RowView gap={16}>
        <KVIconButton icon="share" label="공유하기" onPress={onPressShare} />
        {hasHome && <KVIconButton icon="icon-home" label="홈으로 가기" onPress={closeAllScreens} />}
      </RowView>
    }
  />
);
