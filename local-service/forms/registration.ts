/*
 * Answers the registration form, whose submitElement field selects the step. Sending a PIN stores
 * it under a new regId, which the client returns with the code when it creates the account. The
 * final step repeats the nick check, because the steps are separate requests and the nick may have
 * been taken in between. Expected refusals are returned as objects for the client, not thrown.
 */
import { randomInt, randomUUID } from 'node:crypto';
import type { Gender, RegistrationInterest } from '#connection/schema.generated.ts';
import { MINUTE } from '../community/clock.ts';
import type { Community } from '../community/community.ts';
import { entryOf } from '../community/entry-of.ts';
import { createMember } from '../community/member.ts';
import { nickError } from '../community/nick-rules.ts';
import { allFeatures } from '../seed/residents.ts';
import { readForm, sendJson, type Visit } from '../server/http.ts';
import type { Service } from '../server/service.ts';

const genders: Record<string, Gender> = {
  male: 'MALE',
  female: 'FEMALE',
  nonbinary_he: 'NONBINARY_HE',
  nonbinary_she: 'NONBINARY_SHE',
};
const interests: Record<string, RegistrationInterest> = { chat: 'Chat', play: 'Games' };

/** The result for a phone number depends on its last digit. Numbers with any other last digit receive a PIN. */
const refusedNumbers: Record<string, string> = {
  1: 'PHONE_NUMBER_INVALID',
  2: 'PHONE_NUMBER_COUNTRY_BLOCKED',
  3: 'PHONE_NUMBER_OF_BLOCKED_USER_SOFT',
  4: 'PHONE_NUMBER_OF_BLOCKED_USER_HARD',
  5: 'VERIFICATION_TOO_MANY_RETRIES',
};
const MOST_TRIES = 3;

type Fields = Record<string, string>;

/** Handles all three steps of the registration: checking the nick, sending a PIN, and creating the account. */
export async function answerRegistration({ request, response }: Visit, { community }: Service): Promise<void> {
  // Turns each value into a string. If a name occurs twice, the last value wins.
  const fields = Object.fromEntries([...(await readForm(request))].map(([name, value]) => [name, String(value)]));
  const answers: Record<string, (fields: Fields, community: Community) => object> = {
    nick: checkNick,
    'phone-verify': sendPin,
    fullRegV1: register,
  };
  const answer = entryOf(answers, fields.submitElement ?? '');
  sendJson(response, answer ? answer(fields, community) : { errors: [{ errorType: 'OTHER' }] });
}

function checkNick({ nick = '' }: Fields, community: Community) {
  const error = nickError(nick, community.members);
  return { FormData: error ? { errors: { nick: error } } : {} };
}

function sendPin({ phoneNumber = '' }: Fields, { clock, mailbox, pins }: Community) {
  // A number ending in 2 is refused as PHONE_NUMBER_COUNTRY_BLOCKED, one ending in 7 finds no
  // entry and continues, and an empty one is invalid.
  const refusal = phoneNumber ? refusedNumbers[phoneNumber.slice(-1)] : 'PHONE_NUMBER_INVALID';
  if (refusal) return { status: refusal };
  const regId = randomUUID();
  // Padding keeps leading zeros: 42 becomes 0042. The comparison in pinError works on strings, so
  // the PIN must stay one.
  const pin = String(randomInt(10_000)).padStart(4, '0');
  pins.set(regId, { pin, validUntil: clock.now() + 10 * MINUTE, tries: 0 });
  mailbox.send({ to: phoneNumber, text: `${pin} ist deine PIN für Murvels.` });
  return { regId };
}

function pinError({ phoneVerificationRegId = '', phoneVerificationCode }: Fields, { clock, pins }: Community) {
  const entry = pins.get(phoneVerificationRegId);
  // An unknown regId gets the same answer as an expired one.
  if (!entry || entry.validUntil < clock.now()) return 'VERIFICATION_CODE_EXPIRED';
  // Checked before the PIN itself. Three wrong codes raise tries to 3, so a fourth attempt is
  // refused even with the right code.
  if (entry.tries >= MOST_TRIES) return 'VERIFICATION_TOO_MANY_RETRIES';
  if (entry.pin === phoneVerificationCode) return undefined;
  entry.tries++;
  return 'VERIFICATION_CODE_WRONG';
}

function register(fields: Fields, community: Community) {
  const { nick = '', password = '', age = '', gender = '', category = '', flags = '' } = fields;
  const refuse = (errorType: string) => ({ errors: [{ errorType }] });
  // A missing age became an empty string, which counts as 0 and is refused. Age 10 is the lowest
  // that passes.
  if (Number(age) < 10) return refuse('TOO_LOW_AGE');
  const error = nickError(nick, community.members);
  // The default text comes first, so a text in the error replaces it.
  if (error) return { FormData: { errors: { nick: { text: 'Dieser Nickname geht leider nicht.', ...error } } } };
  if (!password || /\s/.test(password)) {
    return { FormData: { errors: { password: { error: 'INVALID', text: 'Dieses Passwort geht leider nicht.' } } } };
  }
  if (/^handy/i.test(nick)) {
    // The first attempt with such a nick normally has no regId. This answer tells the client to
    // verify a phone number and submit again.
    if (!fields.phoneVerificationRegId) return refuse('VERIFICATION_REQUIRED');
    const wrong = pinError(fields, community);
    if (wrong) return refuse(wrong);
  }

  const now = community.clock.now();
  // Needed before the member exists, because the password hash includes the id.
  const id = community.members.nextId();
  const member = createMember(
    {
      id,
      nick: nick.trim(),
      age: Number(age),
      gender: entryOf(genders, gender) ?? 'UNKNOWN',
      registrationInterest: entryOf(interests, category) ?? null,
      passwordHash: community.tokens.hashPassword(id, password),
      dateOfRegistration: String(now),
      engagementSystemStage: 'Onboarding',
      hasPicture: false,
      isNewcomer: true,
      featureFlags: allFeatures,
    },
    now,
  );
  community.members.add(member);
  if (Number(age) >= 18) community.mentoring.offer(member);
  community.privacy.of(member).adultChannelsVisible = flags.includes('_Show');
  const photoauthtoken = randomUUID();
  // This pass lets the new member open a picture upload without a device token.
  community.passes.set(member, photoauthtoken);
  return { JSONData: { photoauthtoken } };
}
