/*
 * Renders a list of words as one text and draws each kind of word in its own way. Plain strings go
 * through limitMarks, channel names become a ChannelLink, and nicks become a pressable text that
 * opens that member's profile. The separator is put before each word but the first, so a single
 * word gets no comma.
 */
import { Fragment } from 'react';
import { useService } from '#core/container/container-context.ts';
import { limitMarks } from '#core/formatted-text/limit-marks.ts';
import { ChannelLink } from '#shell/channel-link/channel-link.tsx';
import { $ViewService } from '#shell/service-ids.ts';
import { Text } from '#ui/text/text.tsx';
import { $ProfileNavigationService, profileViewId } from '../service-ids.ts';
import type { DetailWord } from './profile-detail.ts';

/** Joins the words with commas. */
export function DetailWords({ words }: { words: readonly DetailWord[] }) {
  return (
    <Text style={{ overflowWrap: 'anywhere' }}>
      {words.map((word, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: they are only replaced all together
        <Fragment key={index}>
          {index > 0 && ', '}
          <Word word={word} />
        </Fragment>
      ))}
    </Text>
  );
}

/**
 * Strings must be handled first, because the `in` operator throws a TypeError on a primitive.
 * After both checks, only the variant with a nick is left.
 */
function Word({ word }: { word: DetailWord }) {
  const views = useService($ViewService);
  const navigation = useService($ProfileNavigationService);
  if (typeof word === 'string') return limitMarks(word);
  if ('channel' in word) {
    // Without closing the profile, the member wouldn't see the channel.
    return <ChannelLink name={word.channel} state="highlighted" onJoined={() => views.closeView(profileViewId)} />;
  }
  return (
    <Text state="highlighted" hoverUnderline onPress={() => navigation.showProfileForNick(word.nick)}>
      {word.nick}
    </Text>
  );
}
