import type { ReactNode } from 'react';
import type { Id } from '@/api/rest/newCar.types';
import { push } from '@/core/navigation';
import { KVDivider } from '@/design-system/KVDivider';
import { LoadErrorLine } from '@/design-system/LoadError';
import { Loading } from '@/design-system/Loading';
import { useKVStyles } from '@/design-system/scaling';
import { FieldSectionLayout, SectionLayout } from '@/design-system/ui-kit';
import { DefaultSpecField } from '../car/CarField';
import { DefaultOptionField, SelectOptionField } from '../car/OptionField';
import { MAX_DEFAULT_OPTION_COUNT, MAX_SELECT_OPTION_COUNT } from '../spec/optionRows';
import { type Rows, useGradeRows } from './useGradeRows';

type Props<Row> = {
  title: string;
  /** The title with its particle, for the message after a failure: "제원을". */
  errorSubject: string;
  /** Missing while the section waits. */
  rows?: Rows<Row>;
  /** How many rows are shown at most; all by default. */
  count?: number;
  /** By default the button says how many rows are hidden, and is missing if none are. */
  buttonText?: string;
  onPressMore: () => unknown;
  renderItem: (row: Row) => ReactNode;
};

const hasContent = (rows?: Rows<unknown>) => !!rows && (rows.isLoadingError || !!rows.data?.length);

/** The first rows of a list, with a button that opens the page with all of them. */
function Fields<Row extends { id: string | number }>(props: Props<Row>) {
  const { title, errorSubject, rows, count = Infinity, onPressMore, renderItem } = props;
  if (!rows) return null;
  const { data, isLoadingError, refetch } = rows;
  if (isLoadingError) {
    return (
      <SectionLayout title={title}>
        <LoadErrorLine errorSubject={errorSubject} onRetry={refetch} />
      </SectionLayout>
    );
  }
  if (!data?.length) return null;
  const hiddenCount = data.length - count;
  const buttonText = props.buttonText ?? (hiddenCount > 0 ? `${hiddenCount}개 더보기` : undefined);
  return (
    <FieldSectionLayout
      title={title}
      itemList={data.slice(0, count)}
      renderItem={renderItem}
      button={buttonText ? { text: buttonText, onPress: onPressMore } : undefined}
    />
  );
}

/** A grade's most important specs and options. */
export function GradeFields({ gradeId }: { gradeId: Id }) {
  const { adjustScale } = useKVStyles();
  const { spec, defaultOptions, selectOptions } = useGradeRows(gradeId);
  return (
    <>
      {[spec, defaultOptions, selectOptions].some(hasContent) && <KVDivider size={8} />}
      <Fields
        title="주요 제원"
        errorSubject="제원을"
        rows={spec}
        buttonText="제원 더보기"
        onPressMore={() => push('CarSpecDetail', { gradeId })}
        renderItem={(row) => <DefaultSpecField {...row} />}
      />
      <Fields
        title="기본 옵션"
        errorSubject="기본 옵션을"
        rows={defaultOptions}
        count={MAX_DEFAULT_OPTION_COUNT}
        onPressMore={() => push('CarDefaultOptionDetail', { gradeId })}
        renderItem={({ label }) => <DefaultOptionField label={label} />}
      />
      <Fields
        title="선택 옵션"
        errorSubject="선택 옵션을"
        rows={selectOptions}
        count={MAX_SELECT_OPTION_COUNT}
        onPressMore={() => push('CarSelectOptionDetail', { gradeId })}
        renderItem={({ label, price }) => <SelectOptionField label={label} price={price} />}
      />
      {!selectOptions && <Loading size={32} style={{ minHeight: adjustScale(120) }} />}
    </>
  );
}
