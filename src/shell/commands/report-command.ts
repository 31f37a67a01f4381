/** What can be reported to the team. Each names what the service's report app needs to know. */
type ReportSubject =
  | { readonly selectedUser: string }
  | { readonly selectedPhotoId: string; readonly selectedUser: string }
  | { readonly selectedPhotoCommentData: { readonly photoId: string; readonly commentId: string } }
  | { readonly selectedPicoraId: string };

/** The command that opens the report app. A nick may hold any sign, so none of them may end the quotes it stands in. */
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
