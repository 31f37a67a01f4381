/*
 * Shows as many of the newest visitors as fit into one row, and usually a last tile that leads to
 * the rest. The measured row width decides the number, so it adapts when the width changes. A
 * click is first passed to the caller and then clears the visitor's new mark.
 */
import { useService } from '#core/container/container-context.ts';
import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { $I18n } from '#core/service-ids.ts';
import { Flex, FlexCol } from '#ui/layout/box.tsx';
import { LineDivider } from '#ui/layout/line-divider.tsx';
import { useLayout } from '#ui/layout/measure.tsx';
import { Text } from '#ui/text/text.tsx';
import { blurredVisitorNick } from './blurred-visitor-nick.ts';
import { $ProfileVisitorsPanelService, $ProfileVisitorsService, type VisitorsPanelProps } from './service-ids.ts';
import { VisitorItem, VisitorsOverflowTile, visitorTileGap, visitorTileWidth } from './visitor-tiles.tsx';

/** The newest visitors in one row, for the messenger. */
export const VisitorsPanel = createInjectedComponent(
  {
    name: 'VisitorsPanel',
    inject: { service: $ProfileVisitorsService, panel: $ProfileVisitorsPanelService },
    props: declareProps<VisitorsPanelProps>(),
  },
  function VisitorsPanel({ service, panel, ...props }) {
    const { title, overflowButtonText, onOverflowClicked, onVisitorClick } = props;
    const { disableOverflow = false, showTopSpacer = true } = props;
    const i18n = useService($I18n);
    const row = useLayout({ debounce: 0 });
    // The added gap makes up for the last tile, which has none after it. At a width of 376, (376 +
    // 8) / 64 gives 6 places: five visitors and the overflow tile, or six visitors without it.
    const slots = Math.floor((row.width + visitorTileGap) / (visitorTileWidth + visitorTileGap));
    // At a width of 0 there are 0 places, and slots - 1 is -1. Math.max prevents slice(0, -1),
    // which would return all visitors but the last.
    const shown = service.visitors.slice(0, Math.max(0, disableOverflow ? slots : slots - 1));
    return (
      <FlexCol pt={showTopSpacer ? 'minor' : 'tiny'} gap="small" flexShrink={0}>
        <Flex px="base">
          <Text type="body2" state="tertiary" bold>
            {title}
          </Text>
        </Flex>
        <Flex {...row.bind} mx="base" gap={visitorTileGap} minHeight={visitorTileWidth}>
          {shown.map((visitor, index) => (
            <VisitorItem
              key={visitor.id}
              id={visitor.id}
              nick={panel.isBlurred ? blurredVisitorNick(visitor.gender, i18n) : visitor.nick}
              isNew={visitor.isNew}
              blurred={panel.isBlurred}
              onClick={() => {
                // Passes on the real nick, even if the tile shows a substitute because the panel
                // is blurred.
                onVisitorClick(index, visitor.id, visitor.nick);
                service.markVisitorAsNotNew(visitor.id);
              }}
            />
          ))}
          {!disableOverflow && slots > 0 && (
            <VisitorsOverflowTile text={overflowButtonText} onClick={onOverflowClicked} />
          )}
        </Flex>
        <LineDivider />
      </FlexCol>
    );
  },
);
