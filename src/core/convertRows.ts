/** What each row comes to. One that lacks what `convert` needs is left out: the list around it stands. */
export const convertRows = <Row, Result>(rows: readonly Row[], convert: (row: Row) => Result): Result[] =>
  rows.flatMap((row) => {
    try {
      return [convert(row)];
    } catch {
      return [];
    }
  });
