export interface ChannelSlashCommandDefinition {
  /** The kind of suggestions for the parameter. */
  readonly autocompleteType: 'channel' | 'user' | 'none';
  /** The description, in German only. Undefined if the option isn't a command but the word that the member has typed. */
  readonly description?: string;
  /** If true, the command has no effect without a parameter. */
  readonly parameterRequired?: boolean;
  /** Whether the name of the member is followed by a colon and a text. */
  readonly hasFreeParams?: boolean;
  /** Hides the command from the suggestions. Its parameter is still completed. */
  readonly isHidden?: boolean;
}

/** The slash commands that the client suggests. */
export const channelSlashCommands: Readonly<Record<string, ChannelSlashCommandDefinition>> = {
  go: { autocompleteType: 'channel', parameterRequired: true, description: 'Wechsele in einen anderen Channel!' },
  ct: { autocompleteType: 'none', description: 'Alle Infos zum Chattertreffen!' },
  w: { autocompleteType: 'user', description: 'Öffne das Profil eines Mitglieds!' },
  pet: { autocompleteType: 'none', description: 'Schau wie es deinem Hausmurvel geht!' },
  kiss: { autocompleteType: 'user', description: 'Gib einem Mitglied einen Kuss!' },
  tb: { autocompleteType: 'none', description: 'Entdecke und tausche coole Smileys!' },
  ig: { autocompleteType: 'user', description: 'Ignoriere einen Mitglied!' },
  'top distance': { autocompleteType: 'none', description: 'Zeige alle Mitglieder sortiert zu deiner Entfernung an' },
  edit: { autocompleteType: 'none', description: 'Ändere dein Profl!' },
  me: { autocompleteType: 'none', description: 'Zeige anderen was du gerade machst!' },
  d: { autocompleteType: 'none', description: 'Rolle einen Würfel!' },
  away: { autocompleteType: 'none', description: 'Teile anderen mit, dass du gerade nicht da bist!' },
  block: { autocompleteType: 'user', isHidden: true, description: 'Blockiere einen Mitglied!' },
  rose: { autocompleteType: 'user', description: 'Schenke jemandem eine Rose!' },
  garden: { autocompleteType: 'user', description: 'Schau dir deinen Murvelsgarten an!' },
  murvel: { autocompleteType: 'user', description: 'Schenke jemandem einen Murvel!' },
  back: { autocompleteType: 'none', description: 'Teile dem Chat mit, dass du wieder da bist' },
  echtheit: { autocompleteType: 'user', description: 'Schau wie echt ein Mitglied ist!' },
  hilfe: { autocompleteType: 'none', description: 'Finde Antworten auf all deine Fragen!' },
  buymurvel: { autocompleteType: 'none', description: 'Öffne den Murvelkauf!' },
  m: { autocompleteType: 'user', hasFreeParams: true, isHidden: true, description: 'Sende eine private Nachricht!' },
  p: { autocompleteType: 'user', hasFreeParams: true, description: 'Sende eine private Nachricht!' },
  trovania: { autocompleteType: 'none', description: 'Spiele eine Runde Trovania' },
  applist: { autocompleteType: 'none', description: 'Entdecke Apps und Spiele!' },
};
