import { action, observable } from 'mobx';
import { props } from '#core/container/dependencies.ts';
import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { watchValue } from '#core/container/reactions.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import { defineTexts } from '#core/i18n/define-texts.ts';
import { $I18n } from '#core/service-ids.ts';
import { IconNicklist } from '#ui/icons/channel-icons.ts';
import { Flex } from '#ui/layout/box.tsx';
import { getPressableProps } from '#ui/layout/press.ts';
import { Bursts } from '#ui/lists/bursts.ts';
import { Text } from '#ui/text/text.tsx';
import { colorToRgba } from '#ui/theme/color.ts';
import type { ChannelModel } from '../session/channel-model.ts';

const texts = defineTexts({
  open: { id: 'channel.openNicklist', de: 'Nickliste öffnen', en: 'Open nicklist' },
});

/** Minimum time between two updates of the number, in ms, so that it stays legible. */
const COUNT_INTERVAL_MS = 5000;

interface NickListIconProps {
  readonly channel: ChannelModel;
  readonly onPress: () => void;
}

class NickListIconModel {
  static readonly inject = [props] as const;

  readonly dispose = Disposable.fn();

  @observable accessor count = 0;

  private readonly bursts = this.dispose.track(
    new Bursts<number>(
      action('Update active channel user-count', counts => {
        this.count = counts.at(-1)!;
      }),
      COUNT_INTERVAL_MS,
    ),
  );

  constructor({ channel }: NickListIconProps) {
    this.dispose.track(
      watchValue(
        { name: 'Count the members in the channel', fireImmediately: true },
        () => channel.participants.size,
        size => this.bursts.add(size),
      ),
    );
  }
}

/**
 * Shows the number of members in the channel and opens the nick list. Used where the list has no room next to the chat.
 */
export const NickListIcon = createInjectedComponent(
  { name: 'NickListIcon', model: NickListIconModel, inject: { i18n: $I18n }, props: declareProps<NickListIconProps>() },
  function NickListIcon({ model, i18n, channel, onPress }) {
    return (
      <Flex
        {...getPressableProps({ pointerCallback: onPress })}
        ariaLabel={`${i18n.format(texts.open)} (${model.count})`}
        className="Mur-FingerSized"
        alignItems="center"
        ml="tiny"
        pl="tiny"
        pr="small"
        height={34}
        borderRadius="large"
        borderWidth="base"
        borderStyle="solid"
        borderColor="white-transparent-220"
        bg={colorToRgba(channel.groupInfo.highlightColor)}
        gap="tiny"
      >
        <IconNicklist size="large" active />
        <Text bold>{model.count}</Text>
      </Flex>
    );
  },
);
