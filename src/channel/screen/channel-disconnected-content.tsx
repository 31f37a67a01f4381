/*
 * Tells the member why the connection to the channel ended and offers a way on. The reason's type
 * picks the picture, the texts and the buttons from a table, and the model carries out what the
 * buttons do. Reconnecting goes through the join service, whereas closing the box clears the
 * active channel. An observable flag links the model to the buttons: while it's set, the first one
 * spins and the second one is disabled.
 */
import { action, observable } from 'mobx';
import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { defineTexts } from '#core/i18n/define-texts.ts';
import type { MessageDescriptor } from '#core/i18n/message-descriptor.ts';
import { $I18n } from '#core/service-ids.ts';
import { FlexCol } from '#ui/layout/box.tsx';
import { LineDivider } from '#ui/layout/line-divider.tsx';
import { Spacer } from '#ui/layout/spacer.tsx';
import { Image } from '#ui/media/image.tsx';
import { ModalBody } from '#ui/overlays/modal.tsx';
import { ModalButtons } from '#ui/overlays/modal-buttons.tsx';
import blackHolePicture from '#ui/pictures/channel/black-hole.svg';
import otherDevicePicture from '#ui/pictures/channel/other-device.svg';
import { Text } from '#ui/text/text.tsx';
import type { JoinChannelService } from '../join/join-channel-service.ts';
import { $ActiveChannelService, $JoinChannelService } from '../service-ids.ts';
import type { ActiveChannelService } from '../session/active-channel-service.ts';

const texts = defineTexts({
  otherDevice: {
    id: 'disconnectedModal.headline',
    de: 'Du bist aktuell mit einem anderen Gerät in einem Channel verbunden.',
    en: 'You are currently connected to a channel with another device.',
  },
  otherDeviceText: {
    id: 'disconnectedModal.text',
    de: 'Du kannst nur mit einem Gerät in einem Channel sein. Verbinde dich hier neu, oder nutze alles andere ohne Chatraum weiter.',
    en: 'You can only be in a channel with one device. Either you can reconnect here or continue using all the other features available to you without a chat room.',
  },
  reconnect: { id: 'disconnectedModal.button', de: 'Neu verbinden', en: 'Reconnect' },
  ok: { id: 'disconnectedModal.ok-button', de: 'Ok', en: 'Ok' },
  server: {
    id: 'disconnectedModal-server.headline',
    de: 'Verbindung zum Chat verloren',
    en: 'Connection has been lost',
  },
  serverText: {
    id: 'disconnectedModal-server.text',
    de: 'Leider ist deine Verbindung zum Channel abgerissen. Bitte verbinde dich neu.',
    en: "Unfortunately you've lost connection to the channel. Please reconnect.",
  },
});

/**
 * What the box shows for one kind of disconnection. Both texts are descriptors and are only
 * formatted during rendering, so the table can be built before a language is known.
 */
interface Reason {
  readonly picture: string;
  /**
   * Size at which the picture is drawn, for example 61 by 44 for the black hole and 40 by 40 for
   * the other device.
   */
  readonly width: number;
  readonly height: number;
  readonly headline: MessageDescriptor;
  readonly text: MessageDescriptor;
  /** Adds a button that closes the box without joining a channel. */
  readonly canStayOutside: boolean;
}

/**
 * The keys are the accepted values of the component's `type` prop. `satisfies` checks each entry
 * against Reason but keeps the literal keys. An annotation as Record<string, Reason> would widen
 * them to string, and a wrong type would no longer be noticed by the compiler.
 */
const reasons = {
  'disconnected-by-other-session': {
    picture: otherDevicePicture,
    width: 40,
    height: 40,
    headline: texts.otherDevice,
    text: texts.otherDeviceText,
    canStayOutside: true,
  },
  'disconnected-by-server': {
    picture: blackHolePicture,
    width: 61,
    height: 44,
    headline: texts.server,
    text: texts.serverText,
    canStayOutside: false,
  },
} satisfies Record<string, Reason>;

class ChannelDisconnectedContentModel {
  static readonly inject = [$ActiveChannelService, $JoinChannelService] as const;

  /**
   * Set while a join started by this box is pending. The member can't close the box with the
   * second button during that time.
   */
  @observable accessor reconnecting = false;

  constructor(
    private readonly active: ActiveChannelService,
    private readonly joins: JoinChannelService,
  ) {}

  /** Joins the channel again. The box disappears if that succeeds. Otherwise the join shows the reason itself. */
  async reconnect(): Promise<void> {
    const { activeChannel } = this.active;
    // Applies only to the join by id. The initial join below is called without options.
    const options = { redirectToChannelListOnFail: true, redirectToChannelOnSuccess: true, mayJoinSubChannel: true };
    // Comes before the await, so the button spins from the click on and not only after the answer.
    this.setReconnecting(true);
    // If the service still holds a channel, that same channel is joined again by its id. Without
    // one there is no id to go by, so the initial join runs instead.
    await (activeChannel ? this.joins.joinChannelById(activeChannel.id, options) : this.joins.initialJoinChannel());
    this.setReconnecting(false);
  }

  /**
   * Used by the second button, which exists only for 'disconnected-by-other-session'. The box
   * isn't removed here directly: ChannelRoot renders it from the state of the same service, and it
   * goes away once that state is no longer a disconnection.
   */
  closeDisconnectModal(): void {
    this.active.clearActiveChannel();
  }

  /**
   * An action of its own, because the code after the await in reconnect runs later, outside of any
   * action that was active at the start. MobX expects observables to be changed within an action.
   */
  @action('Set reconnecting')
  private setReconnecting(reconnecting: boolean): void {
    this.reconnecting = reconnecting;
  }
}

/** Shown when the service has removed the member from the channel. Offers to join again. */
export const ChannelDisconnectedContent = createInjectedComponent(
  {
    name: 'ChannelDisconnectedContent',
    model: ChannelDisconnectedContentModel,
    inject: { i18n: $I18n },
    props: declareProps<{ type: keyof typeof reasons }>(),
  },
  function ChannelDisconnectedContent({ model, i18n, type }) {
    // With 'disconnected-by-server', canStayOutside is false. The second button is then undefined,
    // and reconnecting is the only choice in the box.
    const { picture, width, height, headline, text, canStayOutside } = reasons[type];
    const { reconnecting } = model;
    return (
      <FlexCol maxWidth={425} px="large">
        <ModalBody>
          <FlexCol ariaRole="alert" alignItems="center" px="large">
            <Spacer size="xxlarge" />
            <Image src={picture} width={width} height={height} resizeMode="contain" />
            <Spacer size="large" />
            <Text type="title" textAlign="center">
              {i18n.format(headline)}
            </Text>
            <Spacer size="base" />
            <Text state="secondary" textAlign="center">
              {i18n.format(text)}
            </Text>
            <Spacer size="xlarge" />
          </FlexCol>
          <LineDivider />
          <ModalButtons
            noAutofocus // because the box only covers the channel, and the member may be writing beside it
            primaryButton={{
              text: i18n.format(texts.reconnect),
              onClick: () => model.reconnect(),
              spinning: reconnecting,
              minWidth: 134,
            }}
            secondaryButton={
              canStayOutside
                ? { text: i18n.format(texts.ok), onClick: () => model.closeDisconnectModal(), disabled: reconnecting }
                : undefined
            }
          />
        </ModalBody>
      </FlexCol>
    );
  },
);
