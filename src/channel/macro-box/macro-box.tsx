import { useEffect } from 'react';
import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { $ScreenService } from '#core/service-ids.ts';
import './macro-box.css';
import { MacroBoxBottomSheet } from './macro-box-bottom-sheet.tsx';
import { MacroBoxPanel } from './macro-box-panel.tsx';
import { useMacroBoxUser } from './macro-box-user.ts';
import { useMacroBoxTracking } from './use-macro-box-tracking.ts';

export interface MacroBoxProps {
  readonly user: { readonly id: string };
}

/** A menu with actions for another member, which can be used without leaving the channel. */
export const MacroBox = createInjectedComponent(
  { name: 'MacroBox', inject: { screen: $ScreenService }, props: declareProps<MacroBoxProps>() },
  function MacroBox({ screen, user: { id } }) {
    const member = useMacroBoxUser(id);
    const track = useMacroBoxTracking();
    useEffect(() => {
      track('Opened');
      return () => track('Closed');
    }, [track]);
    return screen.isStackedLayout ? <MacroBoxBottomSheet {...member} /> : <MacroBoxPanel {...member} />;
  },
);
