/*
 * Checks whether a nick can be taken, and suggests alternatives if it already is. The first rule
 * that fails decides the error, so existing members are searched before bad words and reserved
 * names.
 */
import type { Members } from './members.ts';

const badWords = /arsch|idiot|kacke/i;
/**
 * Applies to the beginning only: "Teamwork" is reserved, "Dreamteam" isn't.
 */
const reserved = /^(admin|murvels?|team|moderator)/i;
const LONGEST = 26;

export interface NickError {
  readonly error: string;
  readonly suggestions?: readonly string[];
}

/** Returns the reason why a nick isn't available. Undefined if it is. */
export function nickError(nick: string, members: Members): NickError | undefined {
  const wanted = nick.trim();
  if (!wanted || wanted.length > LONGEST) return { error: wanted ? 'TOO_LONG' : 'EMPTY' };
  if (members.withNick(wanted)) return { error: 'ALREADY_EXISTS', suggestions: suggestionsFor(wanted, members) };
  if (badWords.test(wanted)) return { error: 'CONTAINS_BAD_WORDS' };
  return reserved.test(wanted) ? { error: 'RESERVED' } : undefined;
}

function suggestionsFor(nick: string, members: Members): string[] {
  const year = new Date().getFullYear();
  const ideas = [`${nick} ${year}`, `${nick}chen`, `Echt ${nick}`, `${nick} vom Dienst`, `${nick}2`];
  // For a nick of 24 characters, only the idea ending in "2" is short enough.
  return ideas.filter(idea => idea.length <= LONGEST && !members.withNick(idea)).slice(0, 3);
}
