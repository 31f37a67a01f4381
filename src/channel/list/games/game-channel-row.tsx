import type { HighlightRow } from '../entries/channel-list-row.ts';
import { GameChannelCard } from './game-channel-card.tsx';

interface GameChannelRowProps extends Pick<HighlightRow, 'channels' | 'itemWidth' | 'footerHeight' | 'isLast'> {
  trackingContentType: string;
}

/** A row of cards. The cards of an incomplete row have the same width as all others. */
export function GameChannelRow({ channels, isLast, ...card }: GameChannelRowProps) {
  return (
    <div className={isLast ? 'GameChannelRow last' : 'GameChannelRow'}>
      {channels.map(channel => (
        <GameChannelCard key={channel.group.id} channel={channel} {...card} />
      ))}
    </div>
  );
}
