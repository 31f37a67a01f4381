import type { ChannelGroupInfo } from '../session/channel-look.ts';
import './background-image.css';

type BackgroundImageInfo = NonNullable<ChannelGroupInfo['backgroundImageInfo']>;

/**
 * Fills its positioned parent, or is centred at its natural size. If the picture can't be loaded, only the background
 * colour is visible.
 */
export function BackgroundImage({ info: { mode, url } }: { info: BackgroundImageInfo }) {
  return (
    <div className={`ChannelBackgroundImage ${mode.toLowerCase()}`} aria-hidden>
      {mode === 'CENTERED' ? (
        <img src={url} alt="" />
      ) : (
        <div style={{ backgroundImage: `url(${JSON.stringify(url)})` }} />
      )}
    </div>
  );
}
