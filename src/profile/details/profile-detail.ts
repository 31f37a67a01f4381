import type { ComponentType } from 'react';
import type { I18n } from '#core/i18n/i18n.ts';
import type { MessageDescriptor } from '#core/i18n/message-descriptor.ts';
import type { ProfileUser } from '../view/profile-data.ts';

/** A plain text, or the name of a channel or member, which is shown as a link. */
export type DetailWord = string | { readonly channel: string } | { readonly nick: string };

export interface DetailValueProps {
  user: ProfileUser;
  isCurrentUser: boolean;
}

/** One fact about a member. */
export interface ProfileDetail {
  readonly title: MessageDescriptor;
  readonly picture: string | ((user: ProfileUser) => string);
  /** A detail without words isn't shown. */
  readonly words: (user: ProfileUser, i18n: I18n) => readonly DetailWord[];
}

/** A detail that loads and draws its own value, and is always shown. */
export interface DrawnDetail extends Pick<ProfileDetail, 'title' | 'picture'> {
  readonly Value: ComponentType<DetailValueProps>;
}

type Read<T> = (user: ProfileUser, i18n: I18n) => T | null | undefined;
type Words = ProfileDetail['words'];

const list = <T>(value: T | null | undefined): readonly T[] => (value ? [value] : []);

/** Leaves out values that aren't texts, so that an invalid one doesn't hide the others. */
const onlyTexts = (values: readonly string[] | null | undefined) =>
  Array.isArray(values) ? values.filter(value => typeof value === 'string') : [];

export const text =
  (read: Read<string>): Words =>
  (user, i18n) =>
    onlyTexts(list(read(user, i18n)));

export const texts =
  (read: Read<readonly string[]>): Words =>
  (user, i18n) =>
    onlyTexts(read(user, i18n));

/** Leaves out counters at 0. */
export const count =
  (read: Read<number>): Words =>
  (user, i18n) =>
    list(read(user, i18n)).map(value => i18n.formatNumber(value));

/** A constant, since formatters are cached by the identity of their options. */
const dayOptions: Intl.DateTimeFormatOptions = { year: 'numeric', month: '2-digit', day: '2-digit' };

export const day =
  (read: Read<string>): Words =>
  (user, i18n) =>
    list(Number(read(user, i18n))).map(time => i18n.formatDateTime(time, dayOptions));

export const channels =
  (read: Read<readonly string[]>): Words =>
  (user, i18n) =>
    onlyTexts(read(user, i18n)).map(channel => ({ channel }));

export const nicks =
  (read: Read<readonly string[]>): Words =>
  (user, i18n) =>
    onlyTexts(read(user, i18n)).map(nick => ({ nick }));

/** Turns a single value into a list. */
export const one =
  (read: (user: ProfileUser) => string | null | undefined): Read<readonly string[]> =>
  user =>
    list(read(user));
