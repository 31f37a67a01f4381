import type { ChannelGroupInfo } from '../session/channel-look.ts';
import './background-image.css';

type BackgroundImageInfo = NonNullable<ChannelGroupInfo['backgroundImageInfo']>;

/** Fills the positioned parent, or stands in its middle at its own size. One that can't be loaded leaves the colour. */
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
