import { DraggableSheet } from '@/design-system/DraggableSheet';
import type { DraggableSheetProps } from '@/design-system/DraggableSheet.types';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { Handle } from './Handle';

type Props = Omit<DraggableSheetProps, 'style'> & { isFull: boolean };

/** The white sheet over the map. At full height it reaches the header and has neither handle nor round corners. */
export function SnapSheet({ isFull, dragHandle, children, ...rest }: Props) {
  const { white, basePadding } = useResponsiveStyle();
  // Belongs to the part by which the sheet is dragged: `dragHandle` or, without it, the whole sheet.
  const handle = <Handle isHidden={isFull} />;
  return (
    <DraggableSheet
      {...rest}
      dragHandle={
        dragHandle && (
          <>
            {handle}
            {dragHandle}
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
      {!dragHandle && handle}
      {children}
    </DraggableSheet>
  );
}
