/*
 * Shows a notice whose text comes with the message instead of from the app's own translations, so
 * there is nothing to define here. Both the text and the optional icon arrive as strings and are
 * parsed before display.
 */
import { FormattedText } from '#core/formatted-text/formatted-text.ts';
import { FormattedTextDisplayWithCommandHandling } from '#shell/commands/formatted-text-display-with-command-handling.tsx';
import { FormattedTextView } from '#ui/formatted-text/formatted-text-view.tsx';
import { FlexCol } from '#ui/layout/box.tsx';
import { useLogOnce } from '../../content/photo-comment/use-log-once.ts';
import { OnlyForYouFooter } from './only-for-you-footer.tsx';

interface PrivateSystemMessageCardProps {
  /**
   * The icon is formatted text like the notice itself, not an image address. Null, undefined or an
   * empty string leaves it out.
   */
  content: { readonly formattedText: string; readonly icon?: string | null };
}

/** A notice from the service about this conversation. */
export function PrivateSystemMessageCard({ content: { formattedText, icon } }: PrivateSystemMessageCardProps) {
  useLogOnce('SystemMessages_GenericMessageShown');
  // The notice goes through the display that handles commands, so its links can trigger them; the
  // icon uses the plain view.
  return (
    <FlexCol mx="auto" alignItems="center" maxWidth={360} px="xlarge" py="small" gap="small">
      {icon && <FormattedTextView text={FormattedText.read(icon)} textProps={{ textAlign: 'center' }} />}
      <FormattedTextDisplayWithCommandHandling
        text={FormattedText.read(formattedText)}
        textProps={{ state: 'secondary', textAlign: 'center' }}
      />
      <OnlyForYouFooter />
    </FlexCol>
  );
}
