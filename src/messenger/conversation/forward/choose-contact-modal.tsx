/*
 * Draws the dialog in which a member picks recipients for a forwarded message. All state lives in
 * the model: typing goes to its filter handler, a pressed row to `handleChange`, and the observed
 * results come back as list rows, ticks and the state of the button. `AwaitAnswer` stands between
 * the list and the query, and its retry repeats `loadContacts`. Closing and forwarding both end in
 * the model, which disposes the overlay.
 */
import { use, useCallback } from 'react';
import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { namedObserver } from '#core/container/named-observer.ts';
import { defineTexts } from '#core/i18n/define-texts.ts';
import { $I18n } from '#core/service-ids.ts';
import type { Contact } from '#profile/contacts/service-ids.ts';
import { UserImage } from '#shell/user-image/user-image.tsx';
import { UserImageType } from '#shell/user-image/user-image-type.ts';
import { useAriaLabel } from '#ui/controls/aria-label.ts';
import { Checkbox } from '#ui/controls/choice/checkbox.tsx';
import { getSwitchProps } from '#ui/controls/choice/switch-props.ts';
import { SearchInput } from '#ui/controls/inputs/search-input.tsx';
import { AwaitAnswer } from '#ui/feedback/await-answer.tsx';
import { IconClose } from '#ui/icons/icons.ts';
import { Box, Flex, FlexCol } from '#ui/layout/box.tsx';
import { LineDivider } from '#ui/layout/line-divider.tsx';
import { VirtualList } from '#ui/lists/virtual-list.tsx';
import { ModalBody, ModalWrapper } from '#ui/overlays/modal.tsx';
import { ModalButtons } from '#ui/overlays/modal-buttons.tsx';
import { HeadlineIdContext } from '#ui/overlays/use-dialog.ts';
import { Text } from '#ui/text/text.tsx';
import { ChooseContactModalModel, type ChooseContactModalProps } from './choose-contact-modal-model.ts';

const texts = defineTexts({
  title: { id: 'CHOOSE_CONTACT_MODAL_TITLE', de: 'Weiterleiten an...', en: 'Forward to...' },
  search: { id: 'CHOOSE_CONTACT_MODAL_INPUT_PLACEHOLDER', de: 'Kontakt suchen', en: 'Search contact' },
  forward: { id: 'CHOOSE_CONTACT_MODAL_PRIMARY_BUTTON', de: 'Weiterleiten', en: 'Forward' },
});

/**
 * Used twice, for the height announced to the list and for the row itself. Both must stay equal,
 * because a virtual list places its rows by the announced heights.
 */
const ROW_HEIGHT = 53;
/**
 * The id can serve as key because the model removes duplicates by id when it merges contacts,
 * chosen members and the exact match.
 */
const toRow = (contact: Contact) => ({ key: contact.id, height: ROW_HEIGHT, contact });

/** Lets the member choose the recipients of a forwarded message. */
export const ChooseContactModal = createInjectedComponent(
  {
    name: 'ChooseContactModal',
    model: ChooseContactModalModel,
    inject: { i18n: $I18n },
    props: declareProps<ChooseContactModalProps>(),
  },
  function ChooseContactModal({ model, i18n }) {
    const closeLabel = useAriaLabel('close');
    // The callback depends on the model alone, so it keeps its identity while the member types or
    // chooses. Rows read the current choice from the model themselves.
    const drawRow = useCallback(
      ({ item }: { item: ReturnType<typeof toRow> }) => <ForwardContactRow contact={item.contact} model={model} />,
      [model],
    );
    // The button is disabled without a choice, because `handleClick` would then close the dialog
    // without sending anything. Chosen members whose nick doesn't match the search text are hidden
    // from the list but still count: with two chosen and neither shown, the button stays enabled
    // and the message goes to both.
    return (
      <ModalWrapper fillHeight cancelModal={model.handleClose}>
        <ModalBody fillHeight>
          <Flex alignItems="center" p="small" gap="small">
            <IconClose size="large" ariaLabel={closeLabel} onPress={model.handleClose} />
            <Title text={i18n.format(texts.title)} />
          </Flex>
          <LineDivider />
          <Box p="base" bg="black-transparent-040">
            <SearchInput
              value={model.searchText}
              onChange={({ value }) => model.handleFilterTextChange(value)}
              placeholder={i18n.format(texts.search)}
            />
          </Box>
          <LineDivider />
          <FlexCol flex={1} minHeight={0}>
            <AwaitAnswer answer={model.answer} onRetry={model.loadContacts}>
              <VirtualList name="forward" data={model.shownContacts.map(toRow)} renderItem={drawRow} />
            </AwaitAnswer>
          </FlexCol>
          <LineDivider />
          <ModalButtons
            noAutofocus
            primaryButton={{
              text: i18n.format(texts.forward),
              onClick: model.handleClick,
              disabled: model.chosenUsers.length === 0,
            }}
          />
        </ModalBody>
      </ModalWrapper>
    );
  },
);

/** The name of the dialog. Its id is only known inside `ModalWrapper`. */
function Title({ text }: { text: string }) {
  // `use` finds the provider above the component that calls it. `ChooseContactModal` renders
  // `ModalWrapper` and so stands above that provider, which is why the headline needs a component
  // of its own.
  return (
    <Text id={use(HeadlineIdContext)} type="title" heading={1}>
      {text}
    </Text>
  );
}

/**
 * A row gets the whole model instead of a flag and a callback, so `drawRow` needn't change with
 * each choice.
 */
interface ForwardContactRowProps {
  contact: Contact;
  model: ChooseContactModalModel;
}

const ForwardContactRow = namedObserver<ForwardContactRowProps>('ForwardContactRow', ({ contact, model }) => {
  // Compared by id, so a contact that arrives again as a new object is still ticked.
  const isChosen = model.isChosen(contact);
  // `value` is the wanted state and not a toggle: the model ignores a call that matches the
  // current state, so a repeated `true` adds no second entry.
  const choose = ({ value }: { value: boolean }) => model.handleChange(contact, value);
  // The whole row acts as the switch, and the checkbox only displays its state. `inert` keeps the
  // checkbox out of the tab order and the accessibility tree and lets presses reach the row;
  // otherwise each contact would offer two controls.
  return (
    <Flex
      {...getSwitchProps({ value: isChosen, onChange: choose })}
      ariaLabel={contact.nick}
      height={ROW_HEIGHT}
      pl="base"
      alignItems="center"
      hoverBg="listHoverAtom"
      style={{ outlineOffset: -2 }} // the list clips everything outside
    >
      <div inert>
        <Checkbox value={isChosen} onChange={choose} />
      </div>
      <UserImage
        type={UserImageType.CHAT}
        url={contact.profilePicture.urlCustomSizeSquare}
        overlayUrls={contact.profilePictureOverlays}
      />
      <FlexCol flex={1} minWidth={0} height="full" ml="minor">
        <Flex flex={1} alignItems="center" pr="base">
          <Text type="subtitle" state="secondary" numberOfLines={1}>
            {contact.nick}
          </Text>
        </Flex>
        <LineDivider />
      </FlexCol>
    </Flex>
  );
});
