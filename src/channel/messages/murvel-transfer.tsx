import { useAbbreviatedNumberFormatter } from '#core/i18n/abbreviated-number.ts';
import { defineTexts } from '#core/i18n/define-texts.ts';
import { FormattedMessage } from '#core/i18n/formatted-message.tsx';
import { MurvelIcon } from '#ui/media/murvel-icon.tsx';
import { Text } from '#ui/text/text.tsx';
import type { MessengerRoles } from './messenger-message.tsx';

const texts = defineTexts({
  sent: {
    id: 'channel.message.murvelsent',
    de: 'Du hast {nick} {amount} {image} gesendet.',
    en: 'You sent {amount} {image} to {nick}.',
  },
  received: {
    id: 'channel.message.murvelreceived',
    de: '{nick} hat dich gemurvelt. Du erhältst {amount} {image}',
    en: '{nick} murveled you. You receive {amount} {image}',
  },
});

export function MurvelTransfer({ amount, roles: { isOwn, named } }: { amount: number; roles: MessengerRoles }) {
  const formatNumber = useAbbreviatedNumberFormatter('millionOnly');
  const values = {
    nick: <Text bold>{named.nick}</Text>,
    amount: formatNumber(amount),
    image: <MurvelIcon />,
  };
  return (
    <Text>
      <FormattedMessage id={isOwn ? texts.sent : texts.received} values={values} />
    </Text>
  );
}
