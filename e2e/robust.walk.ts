/*
 * Checks that the client copes with damaged answers, failing screens, outages and refused
 * messages. A table names, for each screen, the fields to replace and the way to open it. The loop
 * at the end turns each entry into tests: replaceFields changes the answers on their way to the
 * client, the member logs in, the screen is opened, and the navigation must still work up to the
 * logout. The tests in between treat single failures that need steps of their own.
 */
import type { Page } from '@playwright/test';
import { openSettings } from './open-settings.ts';
import { desktop, entry, expect, logIn, photoName, test, view } from './walk.ts';

/**
 * Demands a dot, so that a path names at least a parent and a field in it.
 */
type Path = `${string}.${string}`;

/**
 * One case for the loop at the end. open is left out where logging in already shows the screen.
 */
interface Screen {
  /** The fields that are replaced, by operation. Each path starts in the `data` of the answer; 0 is the first row. */
  readonly replacedFields: Readonly<Record<string, readonly Path[]>>;
  /** Opens the screen and waits for records that are still valid. */
  readonly open?: (page: Page) => Promise<unknown>;
}

/** Contains at least one screen of each view. */
const screens: Readonly<Record<string, Screen>> = {
  'the start': {
    replacedFields: {
      GetCurrentUserNick: ['user.currentUser.profilePicture', 'user.currentUser.aliasNicks'],
      GetProfilePictureCustomSize: ['user.user.profilePicture', 'user.user.profilePictureOverlays'],
      ActivePromotions: ['promotions.activePromotions'],
      GetMentorStatus: ['mentor.mentorStatus.nextMentorReward'],
      AllSmileyIds: ['smileybox.smileyList.0'],
      GetFeatureFlags: ['featureFlags.enabledFlags.0'],
      GetClientSettings: [
        'clientSettings.settings.contactListTabs.tabs.0',
        'clientSettings.settings.macroBoxInteractionEntries.0',
        'clientSettings.settings.channelListCategories.categories.0',
      ],
    },
  },
  'the channel': {
    replacedFields: {
      InitialJoin: [
        'channel.initialJoin.channels.0.participants.0',
        'channel.initialJoin.channels.0.participants.1.user',
        'channel.initialJoin.channels.0.participants.2.user.profilePicture',
        'channel.initialJoin.channels.0.groupInfo.backgroundImageInfo',
        'channel.initialJoin.channels.0.recentMessages.0',
        'channel.initialJoin.channels.0.recentMessages.1.sender',
        'channel.initialJoin.channels.0.recentMessages.2.formattedText',
      ],
    },
    // The first three participants are damaged to different depths: the whole row, its user, the
    // picture. Seeing Elbkind proves that the list as a whole has survived.
    open: async page => {
      await expect(page.locator('.NickListEntry').filter({ hasText: 'Elbkind' })).toBeVisible();
      await expect(page.locator('.ChannelMessage').last()).toBeVisible();
    },
  },
  'the channel list': {
    replacedFields: {
      GetRecommendedChannels: [
        'channel.recommendedCategories.lastVisited',
        'channel.recommendedCategories.popular.channelGroups.0',
        'channel.recommendedCategories.popular.channelGroups.1.channels.0',
        'channel.recommendedCategories.popular.channelGroups.2.info',
        'channel.recommendedCategories.popular.channelGroups.3.previewMembers',
      ],
      GetGameChannels: ['channel.gameCategories.top.0', 'channel.gameCategories.all.channelGroups.0'],
      GetChannelCategories: ['channel.categories.0', 'channel.categories.1.channelGroups'],
    },
    // Visits the other tabs too, so that their damaged records get displayed. Empfohlen comes
    // last, because the group Beliebt is expected there.
    open: async page => {
      await entry(page, 'Channels').click();
      for (const tab of ['Spiele', 'Kategorien', 'Empfohlen']) {
        await page.getByRole('button', { name: tab, exact: true }).click();
      }
      await expect(page.getByRole('group', { name: 'Beliebt', exact: true })).toBeVisible();
    },
  },
  'the messenger': {
    replacedFields: {
      MessengerOverview: [
        'messenger.conversations.conversations.0.readState',
        'messenger.conversations.conversations.1',
        'messenger.conversations.conversations.2.otherParticipants.0',
        'messenger.conversations.conversations.3.latestConversationMessage',
      ],
    },
    open: async page => {
      await entry(page, /^Messenger/).click();
      await expect(page.locator('.Mur-ConversationRow').filter({ hasText: 'Kaffeetante' })).toBeVisible();
    },
  },
  'a conversation': {
    replacedFields: {
      GetConversation: [
        'messenger.conversation.otherParticipants.0.profilePicture',
        'messenger.conversation.latestConversationMessage',
        'messenger.conversation.conversationMessages.messages.0',
        'messenger.conversation.conversationMessages.messages.1.content',
        'messenger.conversation.conversationMessages.messages.2.sender',
        'messenger.conversation.conversationMessages.messages.3.timestamp',
        'messenger.conversation.conversationMessages.messages.4.content.formattedText',
      ],
      ReactionSmileys: ['smileybox.reactionSmileys.0'],
      PreloadAllSmileys: ['smileybox.smileyList.0'],
    },
    open: async page => {
      await entry(page, /^Messenger/).click();
      await page.locator('.Mur-ConversationRow').filter({ hasText: 'Elbkind' }).click();
      await expect(page.locator('.Mur-ChatBubbleRow').filter({ hasText: 'Er heißt Manfred' })).toBeVisible();
      await page.getByRole('button', { name: 'Smileys' }).last().click();
      await expect(page.getByText('ZULETZT BENUTZT')).toBeVisible();
    },
  },
  'the contacts': {
    replacedFields: {
      GetContacts: [
        'user.contactList.contacts.0',
        'user.contactList.contacts.1.profilePicture',
        'user.contactList.contacts.2.nick',
        'user.contactList.contacts.2.readMe',
      ],
      FriendRequests: ['contacts.receivedFriendRequests.0', 'contacts.sentFriendRequests'],
      MessengerOverview: ['messenger.conversations.conversations.0.otherParticipants.0'],
      ContactsUserByNick: ['user.userFromNick'],
      matches: ['picora.matches.0'],
    },
    // The search runs over a list in which one contact has lost its nick. Code that took each nick
    // for a text could fail there, even though Nordlicht itself is intact.
    open: async page => {
      await entry(page, /^Kontakte/).click();
      const contacts = view(page, 'contacts');
      await expect(contacts.getByText(/^Erhaltene Anfragen/)).toBeVisible();
      await contacts.getByText('Freunde', { exact: true }).click();
      await contacts.getByPlaceholder('Kontakt suchen').fill('nordl');
      await expect(contacts.getByText('Nordlicht')).toBeVisible();
    },
  },
  'the list of visitors': {
    replacedFields: {
      profileVisitors: ['user.profileVisitors.visitors.0', 'user.profileVisitors.visitors.1.profilePicture'],
    },
    open: async page => {
      await entry(page, /^Besucher/).click();
      await expect(view(page, 'profileVisitors').getByText('Lotte')).toBeVisible();
    },
  },
  'the profile editor': {
    replacedFields: {
      EditProfileEntries: [
        'payment.nickSwitchMurvelCost',
        'user.profileEditEntries.0',
        'user.profileEditEntries.2.dateValue',
        'user.profileEditEntries.3.relationshipStatusValue',
        'user.profileEditEntries.8.freeTextValue',
        'user.profileEditEntries.11.stringListValue',
      ],
    },
    open: async page => {
      await page.getByRole('button', { name: 'Eigenes Profil' }).click();
      await page.getByRole('button', { name: 'Profil bearbeiten' }).click();
      for (const name of ['Name', 'Geburtsdatum', 'Postleitzahl', 'Hobbies', 'Musik']) {
        await expect(page.getByRole('textbox', { name, exact: true })).toBeVisible();
      }
    },
  },
  'the member’s own profile': {
    replacedFields: {
      GetUserForProfile: ['user.user.profilePicture', 'user.user.music', 'user.user.teams.0', 'user.user.hobbies.0'],
      GetAlbumInfoForProfile: ['user.user.albumPhotos.0', 'user.user.albums.0', 'user.user.albums.1.albumPhotos.0'],
      AlbumPhotoComments: ['user.albumPhotoComments.0', 'user.albumPhotoComments.1.sender.profilePicture'],
    },
    open: async page => {
      await page.getByRole('button', { name: 'Eigenes Profil' }).click();
      await page.getByRole('button', { name: photoName }).first().click();
      // The photo that opens may have no comments or one by Nordlicht. Either text shows that the
      // comments have been dealt with.
      await expect(page.getByText('Es gibt noch keine Kommentare.').or(page.getByText('Nordlicht'))).toBeVisible();
      await page.getByRole('button', { name: 'Schließen' }).last().click();
      for (const tab of [/^Fotos/, /^Freunde/]) await page.getByRole('button', { name: tab }).click();
      await page.getByRole('button', { name: /^Details/ }).click();
    },
  },
  'the profile of another member': {
    replacedFields: {
      GetUserForProfile: [
        'contacts.friends.friends.0',
        'contacts.friends.friends.1.profilePicture',
        'contacts.commonFriends.friends.0',
        'user.user.languages.0',
      ],
      GetAlbumInfoForProfile: ['user.user.albumProfilePhoto'],
    },
    open: async page => {
      await page.getByRole('textbox', { name: 'Schreib was Nettes' }).fill('/w Waldfee');
      await page.keyboard.press('Enter');
      const profile = page.getByRole('region', { name: 'Waldfee', exact: true });
      await expect(profile.getByText('Englisch')).toBeVisible();
      await profile.getByText('Freunde', { exact: true }).click();
      await expect(profile.getByText('Du hast 10 gemeinsame Freunde mit Waldfee!')).toBeVisible();
    },
  },
  Picora: {
    replacedFields: {
      picoraStatus: ['picora.status.currentCandidate.imageUrl', 'picora.status.prefetchImageUrls.0'],
      matches: ['picora.matches.1.user'],
    },
    // Waits for no particular record. The loop still checks that no failure is shown and that the
    // member can move on.
    open: page => entry(page, /^Picora/).click(),
  },
};

/** Changes fields in the answers of the service before the client reads them. */
async function replaceFields(page: Page, fields: Screen['replacedFields'], value: unknown): Promise<void> {
  // Callers set this route before logIn, since the client fetches some of these answers while it
  // starts. It stays active until the same pattern is removed with unroute.
  await page.route('**/api-gateway/graphql', async route => {
    const paths = fields[route.request().postDataJSON().operationName] ?? [];
    // Other operations go on to the service unchanged, so a screen is tested with just its own
    // fields damaged.
    if (paths.length === 0) return route.fallback();
    const response = await route.fetch();
    const answer = await response.json();
    for (const path of paths) {
      const names = path.split('.');
      // Finds the parent of the field, which the next line then changes. For
      // user.contactList.contacts.2.nick that is the third contact, as the text 2 works as an
      // array index. If a part of the path is missing, holder is undefined or null and the answer
      // stays as it is.
      const holder = names.slice(0, -1).reduce((record, name) => record?.[name], answer.data);
      if (holder) holder[names.at(-1)!] = value;
    }
    await route.fulfill({ response, json: answer });
  });
}

test.use(desktop);

test('other screens still work when one fails to render', async ({ page, expectedErrors }) => {
  expectedErrors.push(/nicknameHistory|checked/);
  // Unlike the loop at the end, this test wants a screen to fail: Privatsphäre can't cope with
  // this null, and Sounds must open all the same.
  await replaceFields(page, { PrivacySettingsQuery: ['user.privacySettings.nicknameHistory'] }, null);
  await logIn(page);
  await openSettings(page, 'Privatsphäre');
  const failed = page.getByRole('region', { name: 'Privatsphäre' });
  await expect(failed.getByRole('button', { name: 'Erneut versuchen' })).toBeVisible();
  await openSettings(page, 'Sounds');
  await expect(page.getByRole('region', { name: 'Sounds' }).getByRole('switch').first()).toBeVisible();
  await page.goBack();
  // Has to come before the retry. Otherwise the null would be delivered again, and the screen
  // would fail a second time.
  await page.unroute('**/api-gateway/graphql');
  await failed.getByRole('button', { name: 'Erneut versuchen' }).click();
  await expect(failed.getByRole('switch').first()).toBeVisible();
});

test('what a member writes during an outage arrives in the channel, in a conversation and in the profile', async ({
  page,
  control,
  expectedErrors,
}) => {
  test.slow(); // waits for an outage, and starts the client twice
  expectedErrors.push(/Failed to load resource|WebSocket/);
  await control.order('life', { answers: false, bustle: false });
  await logIn(page);
  const fieldOf = (view: string) => page.locator(`[data-test-id="view-${view}"]`).getByRole('textbox');
  const channel = fieldOf('channel');
  const message = fieldOf('messenger');
  const music = page.getByRole('textbox', { name: 'Musik', exact: true });
  const openEditor = async () => {
    await page.getByRole('button', { name: 'Eigenes Profil' }).click();
    await page.getByRole('button', { name: 'Profil bearbeiten' }).click();
  };
  await entry(page, /^Messenger/).click();
  await page.locator('.Mur-ConversationRow').filter({ hasText: 'Elbkind' }).click();
  await expect(message).toBeVisible();
  await openEditor();
  await expect(music).toBeVisible();

  // The conversation and the editor were opened before this, because their content couldn't be
  // fetched during the outage.
  await control.order('outage', { duration: 8000 });
  await music.fill('Tunnelblick');
  await page.keyboard.press('Escape');
  // Waits until the client has noticed the outage, so that the following messages are written
  // without a connection and have to be kept.
  await expect(page.getByRole('status').filter({ hasText: 'Verbindung' })).toBeVisible();
  const lines = ['eins im Tunnel', 'zwei im Tunnel', 'drei im Tunnel'];
  for (const line of lines) {
    await channel.fill(line);
    await channel.press('Enter');
  }
  // No Enter follows, so this is a draft. It must stay in the field while the waiting lines are
  // sent, and also survive the reload.
  await channel.fill('und noch nicht fertig');
  await message.fill('Bin gleich aus dem Tunnel');
  await message.press('Enter');

  const said = page.locator('.ChannelMessage').filter({ hasText: 'im Tunnel' });
  // With an array, Playwright expects exactly one element per line, in this order, so lost,
  // doubled or swapped messages fail the test. The timeout exceeds the outage of 8 seconds,
  // because the lines can't arrive before its end.
  await expect(said).toContainText(lines, { timeout: 20_000 });
  await expect(channel).toHaveText('und noch nicht fertig');
  await page.reload();
  await expect(channel).toHaveText('und noch nicht fertig', { timeout: 30_000 });
  // A count of one rules out both a lost message and one that is sent again after the restart.
  await expect(page.locator('.Mur-ChatBubbleRow').filter({ hasText: 'Bin gleich aus dem Tunnel' })).toHaveCount(1);
  await openEditor();
  await expect(music).toHaveValue('Tunnelblick');
});

test('a refused text that returns to its field doesn’t take the focus from another one', async ({ page, control }) => {
  await control.order('life', { answers: false, bustle: false });
  await logIn(page);
  const channel = view(page, 'channel').getByRole('textbox');
  const message = view(page, 'messenger').getByRole('textbox');
  await entry(page, /^Messenger/).click();
  await page.locator('.Mur-ConversationRow').filter({ hasText: 'Elbkind' }).click();
  const refusal = { error: { type: 'POSTBOX_IS_FULL', filterReason: null } };
  // The delay leaves time to move to the other field before the refusal arrives.
  await control.order('fault', { operation: 'MessengerSendMessage', delay: 1000, refusal });
  await control.order('fault', { operation: 'SendMessage', delay: 1000, refusal: true });
  for (const [field, other] of [
    [channel, message],
    [message, channel],
  ] as const) {
    await field.fill('Abgelehnt');
    await field.press('Enter');
    // Moves the focus and empties the field. In the second round this is needed, because the
    // channel still holds the refused text from the first.
    await other.fill('');
    // One half is typed before the refusal and the other after it. If the returning text took the
    // focus, hier would land behind Abgelehnt, and the other field would be left with Nur.
    await page.keyboard.type('Nur ');
    await expect(field).toHaveText('Abgelehnt');
    await page.keyboard.type('hier');
    await expect(other).toHaveText('Nur hier');
  }
});

test('a notification with an invalid description still shows its title', async ({ page, control }) => {
  await page.clock.install();
  await logIn(page);
  // The client must have subscribed to notifications before one is pushed, or the event would
  // reach nobody.
  await expect.poll(async () => JSON.stringify(await control.order('connections', {}))).toContain('"Notifications"');
  // Three ways to be unreadable: JSON of the wrong shape, no JSON at all, and JSON that is just a
  // number.
  const descriptions = ['{"text":{"text":{"a":1}}}', 'no JSON', '7'];
  for (const [index, description] of descriptions.entries()) {
    const event = { __typename: 'Notification', key: 'news', title: `Neues ${index}`, description, icon: null };
    await control.order('push', { to: 'Anna', field: 'notificationReceived', event });
  }
  for (const index of descriptions.keys()) {
    await expect(page.getByText(`Neues ${index}`)).toBeVisible();
    // Lets the time of the notification on display run out, so that it doesn't hold up the next
    // one. This works because the clock was installed before the login.
    await page.clock.fastForward(10_000);
  }
});

for (const [name, { replacedFields, open }] of Object.entries(screens)) {
  // null is a missing record, 7 one of the wrong type. Code that guards just against null can pass
  // the first test and still fail the second, for instance when it calls a text method on the
  // number.
  for (const value of [null, 7]) {
    test(`${name} still works when the service sends ${value} instead of some records`, async ({
      page,
      expectedErrors,
    }) => {
      // Matches any message that isn't empty, so reported errors can't decide this test. What the
      // member sees decides it.
      expectedErrors.push(/./); // the client reports all unreadable records
      await replaceFields(page, replacedFields, value);
      await logIn(page);
      await open?.(page);
      const failure = page.getByText('Das lässt sich gerade nicht anzeigen.');
      // A count of zero is also met by a page that has loaded nothing yet. That is why the check
      // comes after open, which usually waits for intact content.
      await expect(failure, 'only the replaced records are missing').toHaveCount(0);
      await page.keyboard.press('Escape'); // closes a layer that covers the navigation
      await entry(page, 'Einstellungen').click();
      await expect(page.getByRole('region', { name: 'Einstellungen', exact: true })).toBeVisible();
      await entry(page, 'Abmelden').click();
      await expect(page.locator('#landing-frame')).toBeVisible();
    });
  }
}
