/*
 * Lists the tips for mentors under a short introduction, each with a picture, a header and a text.
 * One key per tip ties the three together, and the items are built once when the module loads.
 */
import { FormattedMessage } from '#core/i18n/formatted-message.tsx';
import { FlexCol } from '#ui/layout/box.tsx';
import { HighlightedInfoItem } from '#ui/lists/highlighted-info-item.tsx';
import { Image } from '#ui/media/image.tsx';
import curious from '#ui/pictures/mentor/tip-curious.svg';
import dontgiveup from '#ui/pictures/mentor/tip-dontgiveup.svg';
import emotions from '#ui/pictures/mentor/tip-emotions.svg';
import grow from '#ui/pictures/mentor/tip-grow.svg';
import introducing from '#ui/pictures/mentor/tip-introducing.svg';
import secret from '#ui/pictures/mentor/tip-secret.svg';
import smalltalk from '#ui/pictures/mentor/tip-smalltalk.svg';
import { Text } from '#ui/text/text.tsx';
import { useReportShown } from '../use-report-shown.ts';
import { tipHeaders, tipIntroTexts, tipTexts } from './tip-texts.ts';

/**
 * This object decides which tips appear and in which order, from curious to grow. Each key must
 * also exist in tipHeaders and tipTexts.
 */
const pictures = { curious, secret, introducing, smalltalk, emotions, dontgiveup, grow };

/**
 * Object.keys returns plain strings to the type checker, so the cast is what allows the lookups by
 * key. Names like these come back in the order they were written.
 */
const tips = (Object.keys(pictures) as (keyof typeof pictures)[]).map(key => ({
  key,
  item: {
    highlightContent: <Image src={pictures[key]} size={40} resizeMode="contain" />,
    header: <FormattedMessage id={tipHeaders[key]} />,
    textContent: (
      <Text state="secondary">
        <FormattedMessage id={tipTexts[key]} />
      </Text>
    ),
  },
}));

export function MentorSystemTips() {
  useReportShown('Tipps');
  return (
    <FlexCol width="full" maxWidth={640} alignSelf="center" px="base" py="large" flexShrink={0}>
      <Text bold textAlign="center">
        <FormattedMessage id={tipIntroTexts.title} />
      </Text>
      <Text state="secondary" textAlign="center" mt="tiny" mb="small">
        <FormattedMessage id={tipIntroTexts.text} />
      </Text>
      {tips.map(({ key, item }) => (
        <HighlightedInfoItem key={key} item={item} />
      ))}
    </FlexCol>
  );
}
