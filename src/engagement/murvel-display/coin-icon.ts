import coinPicture from '#ui/pictures/murvel/coin.svg';
import helloPicture from '#ui/pictures/murvel/hello.svg';
import knockPicture from '#ui/pictures/murvel/knock.svg';
import sadPicture from '#ui/pictures/murvel/sad.svg';
import somersaultPicture from '#ui/pictures/murvel/somersault.svg';

/** The picture before an amount. */
export interface CoinIcon {
  readonly picture: string;
  /** At most 25 px: a wider coin covers the amount. */
  readonly width: number;
  /** At most the height of the balance's box: a taller coin covers the member's nick. */
  readonly height: number;
}

const knock: CoinIcon = { picture: knockPicture, width: 24, height: 17 };
const sad: CoinIcon = { picture: sadPicture, width: 17, height: 14 };

export const coinIcons = {
  default: { picture: coinPicture, width: 17, height: 13 },
  some: { picture: helloPicture, width: 22, height: 20 },
  many: { picture: somersaultPicture, width: 19, height: 22 },
} satisfies Record<string, CoinIcon>;

/** Shown in turn when the balance is 0. */
export const zeroIcons = [sad, knock] as const;
