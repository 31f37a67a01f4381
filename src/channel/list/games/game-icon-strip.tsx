/*
 * Shows as many game icons as fit into the given width, a counter for the remaining games and an
 * arrow at the far end. fitGameIcons decides both numbers.
 */
import { useService } from '#core/container/container-context.ts';
import { $I18n } from '#core/service-ids.ts';
import { IconChevronRight } from '#ui/icons/icons.ts';
import { Spacer } from '#ui/layout/spacer.tsx';
import { Image } from '#ui/media/image.tsx';
import { Text } from '#ui/text/text.tsx';
import { fitGameIcons } from './fit-game-icons.ts';
import { gameTexts } from './game-texts.ts';
import type { TopGameChannel } from './top-game-channel.ts';

interface GameIconStripProps extends Pick<TopGameChannel, 'games' | 'gameCount'> {
  width: number;
}

/** The icons of a channel's first games, and the number of further ones. */
export function GameIconStrip({ games, gameCount, width }: GameIconStripProps) {
  const i18n = useService($I18n);
  // gameCount may exceed games.length, so both are passed. At 200 px with 1 icon and 5 games, one
  // icon is shown and the counter reads +4.
  const { shown, overflow } = fitGameIcons(width, games.length, gameCount);
  // An icon is 48 px wide here, and fitGameIcons reckons 52 px with the gap, so a new size has to
  // be changed in both places.
  return (
    <div className="GameIconStrip">
      {games.slice(0, shown).map(({ pictureUrl }) => (
        <Image key={pictureUrl} src={pictureUrl} size={48} borderRadius="minor" loading="lazy" />
      ))}
      {overflow > 0 && (
        <span className="overflow">
          <Text bold>+{overflow}</Text>
          <Text type="tiny">{i18n.format(gameTexts.games).toUpperCase()}</Text>
        </span>
      )}
      <Spacer size="auto" />
      <IconChevronRight size="large" />
    </div>
  );
}
