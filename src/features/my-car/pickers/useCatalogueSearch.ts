import { useState } from 'react';
import type { CatalogueRow } from './CatalogueList';

/**
 * The search above a list. It finds every record whose name contains the typed text in the same letter case.
 * `unfilteredRows`: the rows that are shown without a search.
 */
export function useCatalogueSearch<Row extends CatalogueRow>(records: readonly Row[], unfilteredRows = records) {
  const [text, setText] = useState('');
  const [hasFocus, setFocus] = useState(false);
  const results = text ? records.filter(({ name }) => name.includes(text)) : [];
  /** True only after the field has lost the focus: while the user types, the list just stays empty. */
  const hasNoResults = !hasFocus && text !== '' && results.length === 0;
  return {
    text,
    hasFocus,
    /**
     * Props of `CatalogueList`. The search lasts while the field has the focus: only then does the list show what it has
     * found, and nothing for an empty text. Afterwards all rows show again, or the notice that there are no results.
     */
    list: { rows: hasFocus || hasNoResults ? results : unfilteredRows, keyword: text, hasNoResults },
    /** Props of `SearchField`. */
    field: {
      value: text,
      isSearch: true,
      hasClearButton: true,
      onChangeText: setText,
      onClearPress: () => setText(''),
      onFocus: () => setFocus(true),
      onBlur: () => setFocus(false),
    },
  };
}
