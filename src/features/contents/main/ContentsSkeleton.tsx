import { KVAnimation } from '@/design-system/KVAnimation';
import { WaitSign } from '@/design-system/Loading';
import { useKVStyles } from '@/design-system/scaling';

type Props = {
  /** The height of the row in design points. */
  height: number;
  backgroundColor?: string;
};

/** Two grey cards in place of a row that loads. The second is cut off at the edge of the window, like a real one. */
export function ContentsSkeleton({ height, backgroundColor }: Props) {
  const { windowWidth, adjustScale, basePadding } = useKVStyles();
  const cardProps = { width: 240, height: 242, containerStyle: { marginLeft: basePadding } };
  return (
    <WaitSign
      style={{
        flexDirection: 'row',
        width: windowWidth,
        height: adjustScale(height),
        overflow: 'hidden',
        backgroundColor,
      }}
    >
      <KVAnimation animation="skeleton" loop {...cardProps} />
      <KVAnimation animation="skeleton" loop {...cardProps} />
    </WaitSign>
  );
}
