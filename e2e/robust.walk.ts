import type { Page } from '@playwright/test';
import { desktop, expect, logIn, test } from './walk.ts';

type Path = `${string}.${string}`;

interface Scene {
  /** What the service slips in, by operation: the fields, from the answer's data on. 0 is the first row. */
  readonly slips: Readonly<Record<string, readonly Path[]>>;
  /** Leads to where it would be seen. */
  readonly open?: (page: Page) => Promise<unknown>;
}

const entry = (page: Page, name: string | RegExp) =>
  page.getByRole('navigation', { name: 'Navigation' }).getByRole('button', { name });

/** Every view has its scene here. */
const scenes: Readonly<Record<string, Scene>> = {
  'the first sight': {
    slips: {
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
    slips: {
      InitialJoin: [
        'channel.initialJoin.channels.0.participants.0',
        'channel.initialJoin.channels.0.groupInfo.backgroundImageInfo',
        'channel.initialJoin.channels.0.recentMessages.0',
      ],
    },
  },
  'the messenger': {
    slips: {
      MessengerOverview: [
        'messenger.conversations.conversations.0.readState',
        'messenger.conversations.conversations.1',
        'messenger.conversations.conversations.2.otherParticipants.0',
        'messenger.conversations.conversations.3.latestConversationMessage',
      ],
    },
    open: page => entry(page, /^Messenger/).click(),
  },
  'the contacts': {
    slips: {
      GetContacts: ['user.contactList.contacts.0', 'user.contactList.contacts.1.profilePicture'],
      FriendRequests: ['contacts.receivedFriendRequests.0', 'contacts.sentFriendRequests'],
      matches: ['picora.matches.0'],
    },
    open: page => entry(page, /^Kontakte/).click(),
  },
  'the list of visitors': {
    slips: { profileVisitors: ['user.profileVisitors.visitors.0', 'user.profileVisitors.visitors.1.profilePicture'] },
    open: page => entry(page, /^Besucher/).click(),
  },
};

/** Changes fields in the answers of the service before the client reads them. */
async function slipIn(page: Page, slips: Scene['slips'], value: unknown): Promise<void> {
  await page.route('**/api-gateway/graphql', async route => {
    const paths = slips[route.request().postDataJSON().operationName] ?? [];
    if (paths.length === 0) return route.fallback();
    const response = await route.fetch();
    const answer = await response.json();
    for (const path of paths) {
      const names = path.split('.');
      const holder = names.slice(0, -1).reduce((record, name) => record?.[name], answer.data);
      if (holder) holder[names.at(-1)!] = value;
    }
    await route.fulfill({ response, json: answer });
  });
}

test.use(desktop);

for (const [name, { slips, open }] of Object.entries(scenes)) {
  for (const value of [null, 7]) {
    test(`${name} stands, though ${value} has taken the place of a record here and there`, async ({
      page,
      expectedErrors,
    }) => {
      expectedErrors.push(/./); // whatever could not be read is reported
      await slipIn(page, slips, value);
      await logIn(page);
      await open?.(page);
      await expect(page.getByText('Das lässt sich gerade nicht anzeigen.'), 'only the record is missing').toHaveCount(0);
      await entry(page, 'Einstellungen').click();
      await expect(page.getByRole('region', { name: 'Einstellungen', exact: true })).toBeVisible();
      await entry(page, 'Abmelden').click();
      await expect(page.locator('#landing-frame')).toBeVisible();
    });
  }
}
