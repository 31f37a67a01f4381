/*
 * Renders a button that closes the keyboard area together with the smiley box and then opens the
 * smiley trade view as an overlay. The services it needs are injected, so a parent passes no props
 * for them.
 */
import { smileyTradeViewId } from '#apps/service-ids.ts';
import { createInjectedComponent } from '#core/container/injected-component.tsx';
import { $I18n, $KeyboardService } from '#core/service-ids.ts';
import { $ViewService } from '#shell/service-ids.ts';
import { Button } from '#ui/controls/buttons/button.tsx';
import { FlexCol } from '#ui/layout/box.tsx';
import { smileyBoxTexts } from './smiley-box-texts.ts';

/**
 * The keys of inject are the names under which the function receives the services.
 */
export const ExploreMoreSmileysButton = createInjectedComponent(
  { name: 'ExploreMoreSmileysButton', inject: { i18n: $I18n, keyboard: $KeyboardService, views: $ViewService } },
  function ExploreMoreSmileysButton({ i18n, keyboard, views }) {
    const explore = () => {
      keyboard.closeAll(); // the box would cover the view that opens
      views.openViewAsOverlay(smileyTradeViewId);
    };
    return (
      <FlexCol width="fit-content" mx="auto" py="minor">
        <Button type="secondary" onPress={explore}>
          {i18n.format(smileyBoxTexts.exploreMore)}
        </Button>
      </FlexCol>
    );
  },
);
