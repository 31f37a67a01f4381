import { GenericSystemApp } from './generic-system-app.tsx';

/** Lets the member change their nickname. Used by the settings and the profile. */
export function NickSwitchAppHost({ onAppClose }: { onAppClose: () => void }) {
  return <GenericSystemApp appId="NickSwitchApp" viewType="subpath" onAppClose={onAppClose} />;
}
