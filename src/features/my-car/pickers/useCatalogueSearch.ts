import { useState } from 'react';
import type { CatalogueRow } from './CatalogueList';

/**
 * The search above a list: every record whose name contains the text as it is typed, letter case included. `listed` is
 * what shows while nobody searches.
 */
export function useCatalogueSearch<Row extends CatalogueRow>(records: readonly Row[], listed = records) {
  const [text, setText] = useState('');
  const [hasFocus, setFocus] = useState(false);
  const results = text ? records.filter(({ name }) => name.includes(text)) : [];
  /** Told only once the search has ended: while one types, the list is merely blank. */
  const foundNothing = !hasFocus && text !== '' && results.length === 0;
  return {
    text,
    hasFocus,
    /** Of the list. */
    list: { rows: hasFocus || foundNothing ? results : listed, keyword: text, foundNothing },
    /** Of the field. */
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
