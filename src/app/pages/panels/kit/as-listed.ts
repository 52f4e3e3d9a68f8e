import { type Signal, computed } from '@angular/core';

/** The row that stands open, as its list has it by now; where others have pushed it off its page, as it was. */
export const asListed = <Row>(
  open: () => Row | undefined,
  rows: () => readonly Row[] | undefined,
  idOf: (row: Row) => number,
): Signal<Row | undefined> =>
  computed(() => {
    const row = open();
    return row && (rows()?.find((one) => idOf(one) === idOf(row)) ?? row);
  });
