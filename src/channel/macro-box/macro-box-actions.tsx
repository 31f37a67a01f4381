/*
 * Shows two groups of tiles for one user: quick access and interactions. Quick access entries
 * bring their own run function, while pressing an interaction is tracked, closes the menu and then
 * sends a chat command aimed at the user. Both groups are drawn by TileSection and Tile, which
 * know nothing about the actions behind them.
 */
import { type CSSProperties, type ReactNode, useState } from 'react';
import { useService } from '#core/container/container-context.ts';
import { $I18n } from '#core/service-ids.ts';
import { $ClientSettingsService } from '#settings/service-ids.ts';
import { $CommandService } from '#shell/service-ids.ts';
import { Image } from '#ui/media/image.tsx';
import { Text } from '#ui/text/text.tsx';
import { colorVariable } from '#ui/theme/color-variable.ts';
import { useTheme } from '#ui/theme/theme-scope.tsx';
import type { CloseMacroBox } from './macro-box-content.tsx';
import { chooseInteractions, type MacroBoxInteraction } from './macro-box-interactions.ts';
import { macroBoxTexts } from './macro-box-texts.ts';
import type { NamedMacroBoxUser } from './macro-box-user.ts';
import { useMacroBoxTracking } from './use-macro-box-tracking.ts';
import { useQuickAccess } from './use-quick-access.tsx';

interface MacroBoxActionsProps {
  user: NamedMacroBoxUser;
  /**
   * Called with closesNickList when an interaction is played, so the nick list closes along with
   * the menu.
   */
  close: CloseMacroBox;
}

/** The quick actions and interactions that the member has chosen in the settings. */
export function MacroBoxActions({ user, close }: MacroBoxActionsProps) {
  const i18n = useService($I18n);
  const settings = useService($ClientSettingsService);
  const commands = useService($CommandService);
  const track = useMacroBoxTracking();
  const quickAccess = useQuickAccess(user, close);
  // The initializer runs only on the first render, so the tiles stay the same while the menu is
  // open, even if the settings change.
  const [interactions] = useState(() => chooseInteractions(settings.macroBoxInteractionEntries));

  // Builds the text that a member could also type: the command hug for the nick Anna becomes "/hug
  // Anna". The menu is told to close before the command runs.
  const play = ({ command, trackingId }: MacroBoxInteraction) => {
    track(trackingId);
    close({ closesNickList: true });
    commands.parseAndInvokeCommand(`/${command} ${user.nick}`);
  };
  return (
    <>
      {quickAccess.length > 0 && (
        <TileSection title={i18n.format(macroBoxTexts.quickAccess)}>
          {quickAccess.map(({ id, title, icon, run }) => (
            <Tile key={id} title={i18n.format(title)} onPress={run}>
              {icon}
            </Tile>
          ))}
        </TileSection>
      )}
      <TileSection title={i18n.format(macroBoxTexts.interactions, { nick: user.nick })}>
        {interactions.map(interaction => {
          // The translated title serves both as the tile's label and as the picture's alternative
          // text.
          const title = i18n.format(interaction.title);
          const { id, picture, width, height } = interaction;
          return (
            <Tile key={id} title={title} onPress={() => play(interaction)}>
              <Image src={picture} alt={title} width={width} height={height} resizeMode="contain" />
            </Tile>
          );
        })}
      </TileSection>
    </>
  );
}

function TileSection({ title, children }: { title: string; children: ReactNode }) {
  // Every theme other than light gets the white tile color.
  const tileColor = useTheme().id === 'light' ? 'black-solid-040' : 'white-solid-070';
  // The label keeps the normal spelling, as only the visible heading is in capitals. The tile
  // color is passed down as a CSS variable, which CSSProperties doesn't list, hence the cast.
  return (
    <section aria-label={title}>
      <Text type="tiny" state="tertiary" bold className="MacroBoxSectionTitle">
        {title.toUpperCase()}
      </Text>
      <div className="MacroBoxTiles" style={{ '--tile': colorVariable(tileColor) } as CSSProperties}>
        {children}
      </div>
    </section>
  );
}

function Tile({ title, onPress, children }: { title: string; onPress: () => void; children: ReactNode }) {
  // The label carries the whole title, even where the visible line is cut off. The type keeps the
  // button from submitting a surrounding form.
  return (
    <button type="button" className="MacroBoxTile Mur-Pressable" aria-label={title} onClick={onPress}>
      <span className="picture">{children}</span>
      <Text type="tiny" state="secondary" numberOfLines={1} textAlign="center">
        {title}
      </Text>
    </button>
  );
}
