import { GenericSystemApp } from './generic-system-app.tsx';

/** A new nickname, for the settings and the profile. */
export function NickSwitchAppHost({ onAppClose }: { onAppClose: () => void }) {
  return <GenericSystemApp appId="NickSwitchApp" viewType="subpath" onAppClose={onAppClose} />;
}
