/** Runs on the camera's thread for every text that the camera reads: the app gets only texts that may be a card. */
export function looksLikeCard(text: string) {
  'worklet';
  // A card's number and expiry date are longer than this. Most other texts end here, before the slower patterns.
  if (text.length < 20 || text.replace(/\D/g, '').length < 13) return false;
  return (
    // Sixteen digits in one line or two, or in four.
    /\d{4} \d{4}\s+\d{4} \d{4}/.test(text) ||
    /\d{4}(?:[\s/]*[\r\n]\s*\d{4}){3}/.test(text) ||
    // Fifteen, in one line or two.
    /\d{4} \d{6}\s+\d{5}/.test(text)
  );
}
