import type { ReactNode } from 'react';
import { addCommas } from '@/core/format';
import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { useKVTheme } from '@/design-system/theme';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { DIRECT_INPUT } from '../constants';

export type ChoiceCell = {
  id: string;
  text: string;
  isSelected: boolean;
  /** In points. */
  width?: number;
  onPress: () => unknown;
};

function Cell({ text, isSelected, width, onPress, children }: ChoiceCell & { children?: ReactNode }) {
  const { green500, gray100, adjustScale } = useResponsiveStyle();
  return (
    <KVPressable
      accessibilityRole="radio"
      aria-checked={isSelected}
      onPress={onPress}
      style={{
        width,
        alignItems: 'center',
        justifyContent: 'center',
        paddingVertical: adjustScale(14),
        borderWidth: 1,
        borderRadius: adjustScale(8),
        borderColor: isSelected ? green500 : gray100,
      }}
    >
      <KVText b5 weight={isSelected ? '600' : '500'}>
        {text}
      </KVText>
      {children}
    </KVPressable>
  );
}

export const DefaultRenderItem = (cell: ChoiceCell) => <Cell {...cell} />;

/** What a share of the price comes to, in won: "(10,500,000원)" for 30 % of 35 million. */
export const warrantyText = (expectedCarPrice: number, percent: string) =>
  `(${addCommas(Math.floor((expectedCarPrice * Number(percent)) / 100))}원)`;

/** A share of the price for the advance payment, with its amount. The cell's id is the share in percent. */
export function WarrantyRenderItem({ expectedCarPrice, ...cell }: ChoiceCell & { expectedCarPrice: number }) {
  const { gray500 } = useKVTheme();
  return (
    <Cell {...cell}>
      {cell.text !== DIRECT_INPUT && (
        <KVText dt1 color={gray500}>
          {warrantyText(expectedCarPrice, cell.id)}
        </KVText>
      )}
    </Cell>
  );
}
