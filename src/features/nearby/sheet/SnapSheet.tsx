import { DraggedSheet } from '@/design-system/DraggedSheet';
import type { DraggedSheetProps } from '@/design-system/DraggedSheet.types';
import { useKVStyles } from '@/design-system/scaling';
import { useKVTheme } from '@/design-system/theme';
import { Handle } from './Handle';

type Props = Omit<DraggedSheetProps, 'style'> & { isFull: boolean };

/** The white sheet over the map. At full height it reaches the header and has neither handle nor round corners. */
export function SnapSheet({ isFull, grip, children, ...rest }: Props) {
  const { white } = useKVTheme();
  const { basePadding } = useKVStyles();
  const handle = <Handle isHidden={isFull} />;
  return (
    <DraggedSheet
      {...rest}
      grip={
        grip && (
          <>
            {handle}
            {grip}
          </>
        )
      }
      style={[
        { backgroundColor: white },
        !isFull && {
          borderTopLeftRadius: basePadding,
          borderTopRightRadius: basePadding,
          boxShadow: '0 -2px 10px rgba(17, 24, 39, 0.12)',
        },
      ]}
    >
      {!grip && handle}
      {children}
    </DraggedSheet>
  );
}
