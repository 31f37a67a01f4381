import coinPicture from '#ui/pictures/murvel/coin.svg';
import helloPicture from '#ui/pictures/murvel/hello.svg';
import knockPicture from '#ui/pictures/murvel/knock.svg';
import sadPicture from '#ui/pictures/murvel/sad.svg';
import somersaultPicture from '#ui/pictures/murvel/somersault.svg';

/** What stands before an amount. */
export interface CoinIcon {
  readonly picture: string;
  readonly width: number;
  /** At most that of the balance's own box: a coin that jumps out of it hides the member's nick. */
  readonly height: number;
}

const knock: CoinIcon = { picture: knockPicture, width: 24, height: 17 };
const sad: CoinIcon = { picture: sadPicture, width: 17, height: 14 };

export const coinIcons = {
  default: { picture: coinPicture, width: 17, height: 13 },
  some: { picture: helloPicture, width: 45, height: 20 },
  many: { picture: somersaultPicture, width: 19, height: 22 },
} satisfies Record<string, CoinIcon>;

/** With nothing left, they take turns. */
export const zeroIcons = [sad, knock] as const;
