import { useState } from 'react';
import type { CatalogueRow } from './CatalogueList';

/**
 * The search above a list. It finds every record whose name contains the typed text in the same letter case. `listed`:
 * the records that are shown without a search.
 */
export function useCatalogueSearch<Row extends CatalogueRow>(records: readonly Row[], listed = records) {
  const [text, setText] = useState('');
  const [hasFocus, setFocus] = useState(false);
  const results = text ? records.filter(({ name }) => name.includes(text)) : [];
  /** Only after the search has ended: while the user types, the list just stays empty. */
  const foundNothing = !hasFocus && text !== '' && results.length === 0;
  return {
    text,
    hasFocus,
    /** Props of `CatalogueList`. */
    list: { rows: hasFocus || foundNothing ? results : listed, keyword: text, foundNothing },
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
