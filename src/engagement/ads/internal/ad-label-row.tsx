/*
 * Draws the strip that marks a banner as advertising and carries a badge leading to the shop. A
 * press on the badge takes one of two ways: where a desktop host is present, the host gets a slash
 * command, and elsewhere the payment service opens its overview modal.
 */
import { useService } from '#core/container/container-context.ts';
import { defineTexts } from '#core/i18n/define-texts.ts';
import { FormattedMessage } from '#core/i18n/formatted-message.tsx';
import { usePressWithService } from '#core/modules/use-service-loader.ts';
import { $Environment } from '#core/service-ids.ts';
import { IconCloseCircular } from '#ui/icons/icons.ts';
import { Flex } from '#ui/layout/box.tsx';
import { getPressableProps } from '#ui/layout/press.ts';
import { Text } from '#ui/text/text.tsx';
import { $PaymentModule } from '../../premium/service-ids.ts';

const adTexts = defineTexts({
  label: { id: 'AD_ZONE_LABEL', de: 'Anzeige', en: 'Ad' },
  remove: { id: 'payment.remove_ad', de: 'Werbung entfernen', en: 'Remove ad' },
});

/**
 * In px. NativeAdzone adds this to the banner's height, so a change here resizes the reserved
 * space as well. RemoveAdsBadge sets the same 24 on its own.
 */
export const adLabelRowHeight = 24;

/** The row that labels the banner as an ad and offers a way to get rid of it. */
export function AdLabelRow() {
  return (
    <Flex width="full" height={adLabelRowHeight} alignItems="center" justifyContent="space-between">
      <Text type="tiny" state="tertiary">
        <FormattedMessage id={adTexts.label} />
      </Text>
      <RemoveAdsBadge />
    </Flex>
  );
}

function RemoveAdsBadge() {
  // When this is set, the press goes to the desktop host and the payment service isn't used.
  const { messengerSystemAppInterface: desktopHost } = useService($Environment);
  const withPayment = usePressWithService($PaymentModule);
  const openShop = () => {
    if (desktopHost) desktopHost.client.executeSlashCommand('/vip abo');
    else withPayment(payment => payment.openOverviewModal());
  };
  return (
    <Flex height={24} alignItems="center" gap="tiny" {...getPressableProps({ pointerCallback: openShop })}>
      <Text type="tiny" bold state="tertiary">
        <FormattedMessage id={adTexts.remove} />
      </Text>
      <IconCloseCircular />
    </Flex>
  );
}
