/** The converted rows, without those that lack what `convert` needs. */
export const convertRows = <Row, Result>(rows: readonly Row[], convert: (row: Row) => Result): Result[] =>
  rows.flatMap((row) => {
    try {
      return [convert(row)];
    } catch {
      return [];
    }
  });
