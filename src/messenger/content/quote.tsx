/*
 * Provides the pieces of a quoted or forwarded message: a header with author and time, a frame
 * with a line on its left, and the quoted text in a weaker colour. `NestedMessageBody` puts the
 * header above the frame and the text inside it.
 */
import type { ReactNode } from 'react';
import { useService } from '#core/container/container-context.ts';
import { FormattedText } from '#core/formatted-text/formatted-text.ts';
import { defineTexts } from '#core/i18n/define-texts.ts';
import { $I18n } from '#core/service-ids.ts';
import { FormattedTextDisplayWithCommandHandling } from '#shell/commands/formatted-text-display-with-command-handling.tsx';
import { IconForward, IconReply } from '#ui/icons/messenger-icons.tsx';
import { Box, Flex, FlexCol } from '#ui/layout/box.tsx';
import { Text } from '#ui/text/text.tsx';
import { formatDateAndTime } from './use-message-copy-prefix.ts';

/**
 * The German word begins with a space because it directly follows the time, as in "20:15 Uhr". The
 * English text is a lone space, as nothing is added there.
 */
const texts = defineTexts({ oClock: { id: 'GERMAN_TIME', de: ' Uhr', en: ' ' } });

/** Sets a quoted message off from the answer. */
export function Quote({ children }: { children: ReactNode }) {
  // The line keeps its width through `flexShrink={0}`, while `minWidth={0}` allows the column to
  // get narrower than its content.
  return (
    <Flex ml="small" gap="minor">
      <Box width={2} flexShrink={0} bg="hairlineAtom" />
      <FlexCol minWidth={0}>{children}</FlexCol>
    </Flex>
  );
}

interface NestedMessageHeaderProps {
  message: { readonly sender: { readonly nick: string }; readonly timestamp: string };
  isForwarded?: boolean;
}

/** The author and the time of a quoted or forwarded message. */
export function NestedMessageHeader({ message, isForwarded }: NestedMessageHeaderProps) {
  const i18n = useService($I18n);
  // A missing `isForwarded` counts as false, so the header shows the reply icon by default.
  const Icon = isForwarded ? IconForward : IconReply;
  return (
    <Flex alignItems="center" gap="tiny">
      <Icon />
      <Text bold selectable>
        {message.sender.nick} {formatDateAndTime(Number(message.timestamp), i18n)}
        {i18n.format(texts.oClock)}
      </Text>
    </Flex>
  );
}

const quoted = { state: 'tertiary', selectable: true } as const;

export function QuotedText({ formattedText }: { formattedText: string }) {
  return <FormattedTextDisplayWithCommandHandling text={FormattedText.read(formattedText)} textProps={quoted} />;
}
