/*
 * Holds the German and English names of the profile's choices, and derives from each table both
 * the list of values to offer and a function that names a value. choicesOf does this for every
 * table, so a value and its name can't drift apart. The keys of a table are the service's values,
 * and their order is the order on offer. The tables are built once when the module loads, while
 * names are formatted on each call with the I18n that is passed in.
 */
import type {
  Children,
  CommunityStatus,
  Country,
  RelationshipStatus,
  SexualOrientation,
  Smoker,
} from '#connection/schema.generated.ts';
import { defineTexts } from '#core/i18n/define-texts.ts';
import type { I18n } from '#core/i18n/i18n.ts';
import type { MessageDescriptor } from '#core/i18n/message-descriptor.ts';

/** The values of a choice in the order in which they are offered, and their names. */
interface Choices<TValue extends string> {
  /**
   * Holds only values that have a name, so "UNKNOWN" isn't among them, although label accepts it.
   */
  readonly values: readonly TValue[];
  /** Returns an empty text for a value without a name, such as one that only a newer service knows. */
  readonly label: (i18n: I18n, value: TValue | 'UNKNOWN' | null | undefined) => string;
}

/**
 * The Record type demands a text for each value of TValue. If the generated schema gains a value,
 * the table stops compiling until a name is added.
 */
function choicesOf<TValue extends string>(texts: Readonly<Record<TValue, MessageDescriptor>>): Choices<TValue> {
  // A Map keeps the order of the entries, which is what puts the values in the order of the table.
  // It also finds nothing for names that plain objects inherit, such as "toString".
  const names = new Map(Object.entries<MessageDescriptor>(texts));
  return {
    values: [...names.keys()] as TValue[],
    // Formats anew on each call and keeps no text, so the name follows the I18n that the caller
    // passes. It uses names from the enclosing function and not this, which is why it can be taken
    // out of the returned object below.
    label: (i18n, value) => {
      // Null and undefined are looked up under a key that no table has, so they end in the same
      // empty text as "UNKNOWN".
      const name = names.get(value ?? '');
      return name ? i18n.format(name) : '';
    },
  };
}

/**
 * "UNKNOWN" is taken out of the type, so it needs no text and isn't offered. A member whose status
 * is "UNKNOWN" gets an empty label. Moving a line in the table moves the choice: SOLO comes first
 * and FOREVER_ALONE last. The key is the value that is sent when the field is saved, so renaming
 * an id leaves saving untouched, but a key has to match the schema.
 */
export const { values: relationshipStatusValues, label: relationshipStatusLabel } = choicesOf<
  Exclude<RelationshipStatus, 'UNKNOWN'>
>(
  defineTexts({
    SOLO: { id: 'RELATIONSHIP_STATUS_SOLO', de: 'Solo', en: 'Solo' },
    HAPPILY_SOLO: { id: 'RELATIONSHIP_STATUS_HAPPILY_SOLO', de: 'Glücklich solo', en: 'Happily solo' },
    IN_LOVE: { id: 'RELATIONSHIP_STATUS_IN_LOVE', de: 'Verliebt', en: 'In love' },
    UNHAPPILY_IN_LOVE: {
      id: 'RELATIONSHIP_STATUS_UNHAPPILY_IN_LOVE',
      de: 'Unglücklich verliebt',
      en: 'Unhappily in love',
    },
    TAKEN: { id: 'RELATIONSHIP_STATUS_TAKEN', de: 'Vergeben', en: 'Taken' },
    HAPPILY_TAKEN: { id: 'RELATIONSHIP_STATUS_HAPPILY_TAKEN', de: 'Glücklich vergeben', en: 'Happily taken' },
    ENGAGED: { id: 'RELATIONSHIP_STATUS_ENGAGED', de: 'Verlobt', en: 'Engaged' },
    MARRIED: { id: 'RELATIONSHIP_STATUS_MARRIED', de: 'Verheiratet', en: 'Married' },
    HAPPILY_MARRIED: { id: 'RELATIONSHIP_STATUS_HAPPILY_MARRIED', de: 'Glücklich verheiratet', en: 'Happily married' },
    DIVORCED: { id: 'RELATIONSHIP_STATUS_DIVORCED', de: 'Geschieden', en: 'Divorced' },
    HAPPILY_DIVORCED: {
      id: 'RELATIONSHIP_STATUS_HAPPILY_DIVORCED',
      de: 'Glücklich geschieden',
      en: 'Happily divorced',
    },
    RELATIONALLY_DISTURBED: {
      id: 'RELATIONSHIP_STATUS_RELATIONALLY_DISTURBED',
      de: 'Beziehungsgestört',
      en: 'Relationally disturbed',
    },
    I_GO_TO_THE_MONASTERY: {
      id: 'RELATIONSHIP_STATUS_I_GO_TO_THE_MONASTERY',
      de: 'Ich geh ins Kloster',
      en: 'I go to the monastery',
    },
    OPEN_RELATIONSHIP: {
      id: 'RELATIONSHIP_STATUS_OPEN_RELATIONSHIP',
      de: 'Offene Beziehung',
      en: 'Open relationship',
    },
    HAPPILY_IN_LOVE: { id: 'RELATIONSHIP_STATUS_HAPPILY_IN_LOVE', de: 'Glücklich verliebt', en: 'Happily in love' },
    IN_SEARCH_OF: { id: 'RELATIONSHIP_STATUS_IN_SEARCH_OF', de: 'Auf der Suche', en: 'In search of' },
    IN_HOG_HEAVEN: { id: 'RELATIONSHIP_STATUS_IN_HOG_HEAVEN', de: 'Im siebten Himmel', en: 'In hog heaven' },
    JUST_SEPARATED: { id: 'RELATIONSHIP_STATUS_JUST_SEPARATED', de: 'Frisch getrennt', en: 'Just separated' },
    LIVING_SEPARATED: { id: 'RELATIONSHIP_STATUS_LIVING_SEPARATED', de: 'Getrennt lebend', en: 'Living separated' },
    SINGLE_PARENT: { id: 'RELATIONSHIP_STATUS_SINGLE_PARENT', de: 'Alleinerziehend', en: 'Single parent' },
    TOTALLY_OPEN_MINDED: {
      id: 'RELATIONSHIP_STATUS_TOTALLY_OPEN_MINDED',
      de: 'Für alles offen',
      en: 'Totally open minded',
    },
    FOREVER_ALONE: { id: 'RELATIONSHIP_STATUS_FOREVER_ALONE', de: 'Für immer allein', en: 'Forever alone' },
  }),
);

/**
 * The lookup goes by the key and not by the message id, and the two may differ: HETEROSEXUAL is
 * found under its key although its id ends in HETERO. OTHER and UNDECIDED are real choices with a
 * name, unlike "UNKNOWN", which is left out here too.
 */
export const { values: sexualOrientationValues, label: sexualOrientationLabel } = choicesOf<
  Exclude<SexualOrientation, 'UNKNOWN'>
>(
  defineTexts({
    BI: { id: 'SEXUAL_ORIENTATION_BI', de: 'bisexuell', en: 'bisexual' },
    HETEROSEXUAL: { id: 'SEXUAL_ORIENTATION_HETERO', de: 'heterosexuell', en: 'heterosexual' },
    HOMOSEXUAL: { id: 'SEXUAL_ORIENTATION_HOMO', de: 'homosexuell', en: 'homosexual' },
    OTHER: { id: 'SEXUAL_ORIENTATION_OTHER', de: 'andere', en: 'other' },
    TRANSGENDER: { id: 'SEXUAL_ORIENTATION_TRANSGENDER', de: 'transgender', en: 'transgender' },
    UNDECIDED: { id: 'SEXUAL_ORIENTATION_UNDECIDED', de: 'unentschlossen', en: 'undecided' },
  }),
);

/**
 * The whole schema type is used here, so each of its values needs a name. ZERO is an answer of its
 * own and reads "keine" or "none", whereas a null value has an empty label. The order is the one
 * written here and not sorted by number: ZERO to THREE stand between NO_THANKS and
 * PATCHWORK_FAMILY.
 */
export const { values: childrenValues, label: childrenLabel } = choicesOf<Children>(
  defineTexts({
    A_LOT: { id: 'CHILDREN_A_LOT', de: 'ganz viele', en: 'a lot' },
    BY_ALL_MEANS: { id: 'CHILDREN_BY_ALL_MEANS', de: 'auf jeden Fall', en: 'by all means' },
    EXISTING: { id: 'CHILDREN_EXISTING', de: 'vorhanden', en: 'existing' },
    EXTENDED_FAMILY: { id: 'CHILDREN_EXTENDED_FAMILY', de: 'Großfamilie', en: 'extended family' },
    IN_PROGRESS: { id: 'CHILDREN_IN_PRGORESS', de: 'in Arbeit', en: 'in progress' },
    MAYBE_LATER: { id: 'CHILDREN_MAYBE_LATER', de: 'vielleicht später', en: 'maybe later' },
    NO_THANKS: { id: 'CHILDREN_NO_THANKS', de: 'nein danke', en: 'no thanks' },
    ZERO: { id: 'CHILDREN_ZERO', de: 'keine', en: 'none' },
    ONE: { id: 'CHILDREN_ONE', de: 'eins', en: 'one' },
    TWO: { id: 'CHILDREN_TWO', de: 'zwei', en: 'two' },
    THREE: { id: 'CHILDREN_THREE', de: 'drei', en: 'three' },
    PATCHWORK_FAMILY: { id: 'CHILDREN_PATCHWORK_FAMILY', de: 'Patchworkfamilie', en: 'patchwork family' },
    PLANNED: { id: 'CHILDREN_PLANNED', de: 'geplant', en: 'planned' },
  }),
);

/**
 * Gives smokerValues as YES, NO, OCCASIONAL, QUIT, in this order. For QUIT the label is
 * "aufgehört" in German and "quit" in English.
 */
export const { values: smokerValues, label: smokerLabel } = choicesOf<Smoker>(
  defineTexts({
    YES: { id: 'SMOKER_YES', de: 'Ja', en: 'Yes' },
    NO: { id: 'SMOKER_NO', de: 'Nein', en: 'No' },
    OCCASIONAL: { id: 'SMOKER_OCCASIONAL', de: 'gelegentlich', en: 'occasional' },
    QUIT: { id: 'SMOKER_QUIT', de: 'aufgehört', en: 'quit' },
  }),
);

/**
 * The values are the ones sent with a country entry, so AUSTRIA is saved and "Österreich" is only
 * shown. A profile without a country gets an empty label. There is no empty choice in the list,
 * which fits SaveProfileService, where a missing country is turned down before it is sent.
 */
export const { values: countryValues, label: countryLabel } = choicesOf<Country>(
  defineTexts({
    GERMANY: { id: 'profile.country.germany', de: 'Deutschland', en: 'Germany' },
    SWITZERLAND: { id: 'profile.country.switzerland', de: 'Schweiz', en: 'Switzerland' },
    AUSTRIA: { id: 'profile.country.austria', de: 'Österreich', en: 'Austria' },
  }),
);

/** The names that members see. Analytics uses others. */
export const { label: communityStatusDisplayLabel } = choicesOf<CommunityStatus>(
  defineTexts({
    ADMIN: { id: 'COMMUNITY_STATUS_ADMIN', de: 'Admin', en: 'Admin' },
    FAMILY: { id: 'COMMUNITY_STATUS_FAMILY', de: 'Familymitglied', en: 'Familymember' },
    HONOR: { id: 'COMMUNITY_STATUS_HONOR', de: 'Ehrenmitglied', en: 'Honor member' },
    NORMAL: { id: 'COMMUNITY_STATUS_NORMAL', de: 'Mitglied', en: 'Member' },
    VIVOZA: { id: 'COMMUNITY_STATUS_VIVOZA', de: 'Vivoza', en: 'Vivoza' },
    SYSADMIN: { id: 'COMMUNITY_STATUS_SYSADMIN', de: 'Sysadmin', en: 'Sysadmin' },
    UNOFFICIAL_ADMIN: { id: 'COMMUNITY_STATUS_UNOFFICIAL_ADMIN', de: 'Inoffizieller Admin', en: 'Unoffical Admin' },
  }),
);
