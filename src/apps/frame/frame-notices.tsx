import { useService } from '#core/container/container-context.ts';
import { defineTexts } from '#core/i18n/define-texts.ts';
import { $I18n } from '#core/service-ids.ts';
import { TextButton } from '#ui/controls/buttons/text-button.tsx';
import { Flex, FlexCol } from '#ui/layout/box.tsx';
import { Text } from '#ui/text/text.tsx';
import { ZIndexLayer } from '#ui/theme/tokens.ts';
import type { PauseReason } from './apps-webview-model.ts';

/** The notices cover the strip by which an app's window is dragged away on a phone. */
const noticeLayer = ZIndexLayer.OVER_TITLE_BAR;

const texts = defineTexts({
  paused: {
    id: 'apps.frame.paused',
    de: 'Diese App wollte mitlesen, was du tippst. Deshalb ist sie angehalten.',
    en: 'This app tried to read what you type. So it has been paused.',
  },
  overloaded: {
    id: 'apps.frame.overloaded',
    de: 'Diese App hat Murvels überlastet. Deshalb ist sie angehalten.',
    en: 'This app has overloaded Murvels. So it has been paused.',
  },
  goOn: { id: 'apps.frame.go-on', de: 'Fortsetzen', en: 'Continue' },
  late: { id: 'apps.frame.late', de: 'Diese App antwortet nicht.', en: "This app doesn't respond." },
  retry: { id: 'apps.frame.retry', de: 'Erneut versuchen', en: 'Try again' },
  close: { id: 'apps.frame.close', de: 'Schließen', en: 'Close' },
});

interface PausedNoticeProps {
  reason: PauseReason;
  onGoOn: () => void;
}

/** Replaces an app made by members that has attacked the client. */
export function PausedNotice({ reason, onGoOn }: PausedNoticeProps) {
  const i18n = useService($I18n);
  return (
    <FlexCol
      position="absolute"
      inset="none"
      zIndex={noticeLayer}
      bg="contentBg"
      p="small"
      gap="small"
      placeItems="center"
      ariaRole="alert"
    >
      <Text textAlign="center">{i18n.format(reason === 'overload' ? texts.overloaded : texts.paused)}</Text>
      <TextButton text={i18n.format(texts.goOn)} onClick={onGoOn} />
    </FlexCol>
  );
}

interface LateNoticeProps {
  onRetry: () => void;
  onClose: () => void;
}

/** Shown on top of an app that takes too long to load. */
export function LateNotice({ onRetry, onClose }: LateNoticeProps) {
  const i18n = useService($I18n);
  return (
    <Flex
      position="absolute"
      top="none"
      width="full"
      zIndex={noticeLayer}
      bg="dialogBoxBg"
      shadow="Shadow2"
      px="base"
      py="small"
      alignItems="center"
      justifyContent="space-between"
      flexWrap="wrap"
      ariaRole="alert"
    >
      <Text>{i18n.format(texts.late)}</Text>
      <Flex gap="small">
        <TextButton kind="ghost" text={i18n.format(texts.close)} onClick={onClose} />
        <TextButton text={i18n.format(texts.retry)} onClick={onRetry} />
      </Flex>
    </Flex>
  );
}
