import { KVIcon } from '@/design-system/KVIcon';
import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { NewCarInfoTable, type NewCarInfoTableRow } from './car/NewCarInfoTable';

type Props = {
  rows: readonly (NewCarInfoTableRow | false)[];
  isOpen: boolean;
  onToggle: (isOpen: boolean) => unknown;
};

/** The answers that the user gave with a request, folded until the user opens them. */
export function FoldingApplication({ rows, isOpen, onToggle }: Props) {
  const { white, basePadding } = useResponsiveStyle();
  return (
    <>
      <KVPressable
        aria-expanded={isOpen}
        onPress={() => onToggle(!isOpen)}
        style={{
          flexDirection: 'row',
          alignItems: 'center',
          justifyContent: 'space-between',
          padding: basePadding,
          backgroundColor: white,
        }}
      >
        <KVText b3 weight="600">
          나의 신청 정보
        </KVText>
        <KVIcon icon={isOpen ? 'icon-caret-up-24' : 'icon-caret-down-24'} />
      </KVPressable>
      {isOpen && (
        <NewCarInfoTable
          tableData={rows}
          containerStyle={{ paddingHorizontal: basePadding, paddingBottom: basePadding, backgroundColor: white }}
        />
      )}
    </>
  );
}
