export interface Letter {
  readonly to: string;
  readonly text: string;
  readonly link?: string;
}

/** Collects the e-mails and text messages that a real service would send. They are shown at `/postfach`. */
export class Mailbox {
  readonly letters: Letter[] = [];

  /** Delivers a letter. Its text isn't logged, because it may contain codes and links that allow a login. */
  send(letter: Letter): void {
    this.letters.unshift(letter);
    console.log(`New message for ${letter.to}: see /postfach`);
  }
}
