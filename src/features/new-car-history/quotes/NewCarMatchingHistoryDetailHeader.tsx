import { HeaderTextButton } from '@/design-system/HeaderTextButton';
import { KVNavigationHeader, type KVNavigationHeaderProps } from '@/design-system/KVNavigationHeader';

type Props = KVNavigationHeaderProps & {
  /** If empty, there is no button. */
  rightButtonText: string;
  onRightButtonPress: () => unknown;
};

export const NewCarMatchingHistoryDetailHeader = ({ rightButtonText, onRightButtonPress, ...header }: Props) => (
  <KVNavigationHeader
    {...header}
    rightComponent={!!rightButtonText && <HeaderTextButton text={rightButtonText} onPress={onRightButtonPress} />}
  />
);
