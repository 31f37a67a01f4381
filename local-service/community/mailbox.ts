export interface Letter {
  readonly to: string;
  readonly text: string;
  readonly link?: string;
}

/** E-mails and text messages that would leave the house. They are read at `/postfach`. */
export class Mailbox {
  readonly letters: Letter[] = [];

  /** Says on the console that something came, never what: codes and links are as good as a password. */
  send(letter: Letter): void {
    this.letters.unshift(letter);
    console.log(`Neue Post für ${letter.to}: siehe /postfach`);
  }
}
