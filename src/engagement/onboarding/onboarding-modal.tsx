/*
 * Shows the onboarding pages in a dialog with a carousel. The next button and presses on a page
 * only ask the carousel to snap; the carousel reports the selected page to the model, and the
 * model's state then decides between the next and close buttons and between the link and the dots.
 */
import { useRef } from 'react';
import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import type { MessageDescriptor } from '#core/i18n/message-descriptor.ts';
import { $I18n } from '#core/service-ids.ts';
import { Button } from '#ui/controls/buttons/button.tsx';
import { SnapCarousel, type SnapCarouselHandle } from '#ui/media/carousel/snap-carousel.tsx';
import { useDialog } from '#ui/overlays/use-dialog.ts';
import { Link } from '#ui/text/link.tsx';
import type { InfoItem } from './info-item.ts';
import { OnboardingItem } from './onboarding-item.tsx';
import { OnboardingModalModel } from './onboarding-modal-model.ts';
import { onboardingTexts } from './onboarding-texts.ts';
import './onboarding.css';

export interface OnboardingModalProps {
  /**
   * Must not be empty, because the first headline labels the dialog. The headline ids must differ,
   * as they are the keys of the dots.
   */
  readonly infoItems: readonly InfoItem[];
  /** Shown on the last page. */
  readonly link?: { readonly text: MessageDescriptor; readonly url: string };
}

/** Can only be closed by its own button. */
export const OnboardingModal = createInjectedComponent(
  {
    name: 'OnboardingModal',
    model: OnboardingModalModel,
    inject: { i18n: $I18n },
    props: declareProps<OnboardingModalProps>(),
  },
  function OnboardingModal({ model, i18n, infoItems, link }) {
    // Null until the carousel is mounted, hence the optional calls on it.
    const carousel = useRef<SnapCarouselHandle>(null);
    const { dialogProps } = useDialog(undefined);
    // The role and label are taken out so that the spread below can't replace the dialog's own,
    // and innerRef because it has to be passed as ref.
    const { innerRef, ariaRole: _role, ariaLabelledBy: _label, ...dialog } = dialogProps;
    const { activeInfoIndex, hasSeenLastItem } = model;
    // Unlike hasSeenLastItem, this becomes false again on the way back. With three pages and a
    // link, going from index 2 to 1 replaces the link with the dots, while the button still closes
    // the dialog.
    const isLastPage = activeInfoIndex === infoItems.length - 1;
    return (
      <div className="OnboardingModal">
        <div ref={innerRef} role="dialog" aria-label={i18n.format(infoItems[0]!.headlineText)} {...dialog}>
          <div className="pages">
            <SnapCarousel
              ref={carousel}
              items={infoItems}
              onSelectedItemChanged={model.handleActiveInfoIndexChange}
              renderItem={item => <OnboardingItem item={item} onPress={side => turnPage(carousel.current, side)} />}
            />
          </div>
          <div className="button">
            {hasSeenLastItem ? (
              <Button onPress={model.hideModal}>{i18n.format(onboardingTexts.close)}</Button>
            ) : (
              <Button onPress={() => carousel.current?.snapToNext()}>{i18n.format(onboardingTexts.next)}</Button>
            )}
          </div>
          <div className="below">
            {isLastPage && link ? (
              <Link to={link.url}>{i18n.format(link.text)}</Link>
            ) : (
              infoItems.length > 1 &&
              infoItems.map((item, index) => (
                <i key={item.headlineText.id} className={index === activeInfoIndex ? 'active' : ''} />
              ))
            )}
          </div>
        </div>
      </div>
    );
  },
);

/**
 * Leaves the model alone, which learns of the new page through onSelectedItemChanged.
 */
function turnPage(carousel: SnapCarouselHandle | null, side: 'left' | 'right'): void {
  if (side === 'left') carousel?.snapToPrev();
  else carousel?.snapToNext();
}
