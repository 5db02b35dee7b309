import { KVNavigationHeader, type KVNavigationHeaderProps } from '@/design-system/KVNavigationHeader';
import { KVNavigationToTopButton } from '@/design-system/KVNavigationToTopButton';
import { resetRoutesToTop } from '@/gates/resets';

type Props = KVNavigationHeaderProps & {
  /** 0 lets the content show through, under white icons. */
  opacity?: number;
  hasGoToPop?: boolean;
};

export const ContentsBaseHeader = ({ opacity = 1, hasGoToPop = true, ...props }: Props) => (
  <KVNavigationHeader
    color={`rgba(255, 255, 255, ${opacity})`}
    iconColor={opacity === 0 ? 'white' : 'black'}
    rightComponent={hasGoToPop && <KVNavigationToTopButton onPress={() => resetRoutesToTop()} />}
    {...props}
  />
);
