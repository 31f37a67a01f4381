/*
 * Renders the drawer once it is known whether it starts minimized, and connects its model to the
 * rest of the app. The model supplies the state and the element ref, through which its motion
 * object moves the drawer without rendering. Effects tie the same model to the phone's orientation
 * and to "back", and report visibility from the shared animation service. The pages and the bar
 * receive the model itself.
 */
import { type CSSProperties, useEffect } from 'react';
import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { $ScreenService } from '#core/service-ids.ts';
import { $NativeWebViewService, $ViewService } from '#shell/service-ids.ts';
import { titleBarHeight } from '#ui/router/title-bar.tsx';
import { isDarkRgb, rgbaString } from '#ui/theme/color.ts';
import { ZIndexLayer } from '#ui/theme/tokens.ts';
import { $ChannelAppViewer, $ChannelAppViewerAnimationService } from '../service-ids.ts';
import { AppDrawerBar } from './app-drawer-bar.tsx';
import { AppPages } from './app-pages.tsx';
import { reportAppVisibility } from './app-visibility.ts';
import { ChannelAppDrawerModel, type ChannelAppDrawerProps } from './channel-app-drawer-model.ts';
import { fillTurnedPhone } from './turned-phone.ts';
import { useBackToShrink } from './use-back-to-shrink.ts';
import { useStartMinimized } from './use-start-minimized.ts';
import './channel-app-drawer.css';

/** The drawer with a channel's games and tools. It is attached to the upper edge of the chat. */
export function ChannelAppDrawer(props: ChannelAppDrawerProps) {
  const startMinimized = useStartMinimized();
  // The model reads startMinimized as soon as it is mounted, so nothing is mounted while the value
  // is undefined.
  return startMinimized !== undefined && <OpenDrawer {...props} startMinimized={startMinimized} />;
}

const OpenDrawer = createInjectedComponent(
  {
    name: 'ChannelAppDrawer',
    model: ChannelAppDrawerModel,
    inject: {
      animation: $ChannelAppViewerAnimationService,
      nativeWebViews: $NativeWebViewService,
      screen: $ScreenService,
      viewer: $ChannelAppViewer,
      views: $ViewService,
    },
    props: declareProps<ChannelAppDrawerProps & { startMinimized: boolean }>(),
  },
  function OpenDrawer({ model, animation, nativeWebViews, screen, viewer, views, backgroundColor, highlightColor }) {
    useEffect(() => fillTurnedPhone(model, screen), [model, screen]);
    useEffect(
      () => reportAppVisibility({ animation, nativeWebViews, viewer, views }),
      [animation, nativeWebViews, viewer, views],
    );
    useBackToShrink(model, views);
    const { red, green, blue } = backgroundColor;
    const barColor = rgbaString(red, green, blue);
    // hasReplacedTitleBar is false during a transition, so the drawer slides below the title bar
    // and rises above it after coming to rest in full size.
    const style = {
      '--titleBarHeight': `${titleBarHeight}px`,
      '--drawerColor': rgbaString(red, green, blue, 0.95),
      zIndex: ZIndexLayer[model.hasReplacedTitleBar ? 'OVER_TITLE_BAR' : 'BELOW_TITLE_BAR'],
    } as CSSProperties;
    // A closing drawer is inert from the moment its state is 'hidden', but stays visible until
    // isGone confirms that the slide has ended.
    return (
      <div className="Mur-AppDrawerStage" style={style}>
        <div
          ref={model.motion.drawer}
          className={`Mur-AppDrawer content-is-${isDarkRgb(barColor) ? 'dark' : 'light'}`}
          style={{ visibility: model.isGone ? 'hidden' : undefined }}
          inert={model.state === 'hidden'}
        >
          <AppPages drawer={model} />
          <AppDrawerBar drawer={model} barColor={barColor} highlightColor={highlightColor} />
        </div>
      </div>
    );
  },
);
