/** Standard Base64 with padding; a text counts as its UTF-8 bytes. */
export const toBase64 = (value: string | Uint8Array) => {
  const bytes = typeof value === 'string' ? new TextEncoder().encode(value) : value;
  return btoa(Array.from(bytes, (byte) => String.fromCharCode(byte)).join(''));
};
