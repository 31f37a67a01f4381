/** Decodes a part of a URL or a cookie. Returns it unchanged if that fails, because it may contain a plain "%". */
export function decodeUriText(text: string): string {
  try {
    return decodeURIComponent(text);
  } catch {
    return text;
  }
}
