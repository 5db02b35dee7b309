import { closeAllScreens } from '@/core/navigation';
import { KVNavigationHeader, type KVNavigationHeaderProps } from '@/design-system/KVNavigationHeader';
import { KVNavigationToTopButton } from '@/design-system/KVNavigationToTopButton';

type Props = Omit<KVNavigationHeaderProps, 'options'> & {
  options: KVNavigationHeaderProps['options'] & { headerTransparent?: boolean };
  /** The opacity of the white background. With 0 the icons turn white. */
  opacity?: number;
  /** Shows the button that leads back to the tabs. */
  hasGoToPop?: boolean;
};

export const ContentsBaseHeader = ({ opacity, hasGoToPop = true, ...props }: Props) => {
  const backgroundOpacity = opacity ?? (props.options.headerTransparent ? 0 : 1);
  return (
    <KVNavigationHeader
      color={`rgba(255, 255, 255, ${backgroundOpacity})`}
      iconColor={backgroundOpacity === 0 ? 'white' : 'black'}
      rightComponent={hasGoToPop && <KVNavigationToTopButton onPress={closeAllScreens} />}
      {...props}
    />
  );
};
