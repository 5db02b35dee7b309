import { Fragment, type ReactNode } from 'react';
import { KVButton, type KVButtonProps } from '../KVButton';
import { KVDivider } from '../KVDivider';
import { useResponsiveStyle } from '../useResponsiveStyle';
import { SectionLayout } from './SectionLayout';

type FieldSectionLayoutProps<Item extends { id: string | number }> = {
  title?: string;
  itemList: readonly Item[];
  renderItem: (item: Item) => ReactNode;
  /** Content between the title and the entries. */
  fieldHeaderComponent?: ReactNode;
  button?: KVButtonProps;
};

/** A titled list with lines between its entries, and a button below it. */
export function FieldSectionLayout<Item extends { id: string | number }>(props: FieldSectionLayoutProps<Item>) {
  const { title, itemList, renderItem, fieldHeaderComponent, button } = props;
  const { gray50, gray700, adjustScale } = useResponsiveStyle();
  return (
    <SectionLayout title={title}>
      {fieldHeaderComponent}
      {itemList.map((item, index) => (
        <Fragment key={item.id}>
          {index > 0 && <KVDivider size={1} />}
          {renderItem(item)}
        </Fragment>
      ))}
      {button && (
        <KVButton
          color={gray50}
          textColor={gray700}
          textSize="b5"
          weight="700"
          buttonStyle={{ paddingVertical: adjustScale(12), marginTop: adjustScale(16), borderRadius: adjustScale(8) }}
          {...button}
        />
      )}
    </SectionLayout>
  );
}
