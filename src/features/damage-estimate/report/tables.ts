import type { InspectionEstimationDetail } from '@/api/rest/vehicleInspection.types';
import { addCommas } from '@/core/format';

type TableType = 'part' | 'labor' | 'paint' | 'additional';

/** Titles of the tables and the relative widths of their columns. */
export const DETAIL_TABLE_COLUMN: Record<TableType, { title: string; weights: number[] }> = {
  part: { title: '부품소계', weights: [96, 25, 61, 61] },
  labor: { title: '공임소계', weights: [190, 60, 124] },
  paint: { title: '도장소계', weights: [190, 60, 124] },
  additional: { title: '추가비용 소계', weights: [250, 124] },
};

export type DetailTable = { type: TableType; headers: string[]; contents: string[][]; priceSum: number };

const NO_VALUE = '-';

/** A working time as the service tells it, but without a long fraction: 0.8333333333333334 becomes "0.83". */
const timeText = (time: string | number) =>
  String(time).replace(/\d+\.\d{3,}/, (hours) => String(Math.round(Number(hours) * 100) / 100));

/** The four tables of a cost statement. */
export function tablesOf(detail: InspectionEstimationDetail): DetailTable[] {
  const { partDetail, laborDetail, paintDetail, estimation } = detail;
  const additionalCost = estimation?.additionalCost ?? 0;
  return [
    {
      type: 'part',
      headers: ['부품명', '수량', '단가', '금액'],
      contents: (partDetail ?? []).map((part) => [
        part.partName || NO_VALUE,
        String(part.partCount ?? 0),
        part.partCount && typeof part.partCost === 'number'
          ? addCommas(Math.floor(part.partCost / part.partCount))
          : NO_VALUE,
        addCommas(part.partCost) || NO_VALUE,
      ]),
      priceSum: estimation?.partCost ?? 0,
    },
    {
      type: 'labor',
      headers: ['작업항목', '시간', '금액'],
      contents: (laborDetail ?? []).map((labor) => [
        labor.laborName || NO_VALUE,
        timeText(labor.laborTime ?? NO_VALUE),
        addCommas(labor.laborCost) || NO_VALUE,
      ]),
      priceSum: estimation?.laborCost ?? 0,
    },
    {
      type: 'paint',
      headers: ['작업항목', '시간', '금액'],
      contents: (paintDetail ?? []).map((paint) => [
        paint.paintName || NO_VALUE,
        // A time of 0 reads "0" in the labour table and "-" in this one.
        timeText(paint.paintTime || NO_VALUE),
        paint.paintCost ? addCommas(paint.paintCost) : NO_VALUE,
      ]),
      priceSum: estimation?.paintCost ?? 0,
    },
    {
      type: 'additional',
      headers: ['작업항목', '금액'],
      contents: additionalCost ? [[NO_VALUE, addCommas(additionalCost)]] : [],
      priceSum: additionalCost,
    },
  ];
}

/** Splits a total that includes 10 % VAT: one eleventh of the total is the tax. */
export function taxOf(total: number) {
  const vat = Math.floor(total / 11);
  return { vat, subtotal: total - vat };
}
