/*
 * Draws the background from two inputs, the premium status of the current user and the theme. The
 * theme decides between an opaque black and a faint accent colour, while the status picks the
 * shade of black and adds the glow in either theme.
 */
import { $UserService } from '#connection/service-ids.ts';
import { createInjectedComponent } from '#core/container/injected-component.tsx';
import { Box } from '#ui/layout/box.tsx';
import { useTheme } from '#ui/theme/theme-scope.tsx';
import './premium.css';

/** The background of the header in the member's own profile. It glows for premium members. */
export const MurvelsPlusHeaderBackground = createInjectedComponent(
  { name: 'MurvelsPlusHeaderBackground', inject: { users: $UserService } },
  function MurvelsPlusHeaderBackground({ users }) {
    // Undefined while there is no current user, which counts as no premium: no glow, and the same
    // black as for a basic member.
    const hasMurvelsPlus = users.currentUser?.hasMurvelsPlus;
    const darkSurface = hasMurvelsPlus ? 'black-solid-880' : 'black-solid-660';
    const isDark = useTheme().id === 'dark';
    return (
      <div className="MurvelsPlusHeaderBackground">
        <Box className="surface" bg={isDark ? darkSurface : 'accent'} opacity={isDark ? 1 : 0.22} />
        {hasMurvelsPlus && <div className="glow" />}
      </div>
    );
  },
);
