/** Something that can be reported to the team, in the format of the service's report app. */
type ReportSubject =
  | { readonly selectedUser: string }
  | { readonly selectedPhotoId: string; readonly selectedUser: string }
  | { readonly selectedPhotoCommentData: { readonly photoId: string; readonly commentId: string } }
  | { readonly selectedPicoraId: string };

/**
 * Returns the command that opens the report app. Escapes nicks, because they may contain any character, including
 * quotes.
 */
export function reportCommand(subject: ReportSubject): string {
  return `/opensystemapp UserReport:${writeRecord(subject, "'")}`;
}

function writeRecord(record: object, quote: string): string {
  const fields = Object.entries(record).map(([name, value]) => {
    const written = typeof value === 'object' ? writeRecord(value, '"') : quote + escapeText(value, quote) + quote;
    return `${name}:${written}`;
  });
  return `{${fields.join(', ')}}`;
}

const escapeText = (text: string, quote: string) => text.replaceAll('\\', '\\\\').replaceAll(quote, `\\${quote}`);
