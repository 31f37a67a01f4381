/*
 * Checks the profiles of members: actions and friends on a wide window, the card beside a nick,
 * and dragging on a phone. Profiles are opened with a chat command, by address or by pressing a
 * nick, and are found as a region named after the member. Other members' deeds and the server's
 * refusals come through `control`. A refusal has to be ordered before the step that loads or sends
 * the data in question.
 */
import type { Page } from '@playwright/test';
import { AcceptFriendRequestDocument } from '../src/connection/operations/contacts.generated.ts';
import { putFinger } from './finger.ts';
import { atRest, desktop, expect, layer, logIn, phone, test } from './walk.ts';

const profileOf = (page: Page, nick: string) => page.getByRole('region', { name: nick, exact: true });

async function openProfile(page: Page, nick: string): Promise<void> {
  await page.getByRole('textbox', { name: 'Schreib was Nettes' }).fill(`/w ${nick}`);
  await page.keyboard.press('Enter');
  await expect(profileOf(page, nick)).toBeVisible();
}

async function closeProfile(page: Page): Promise<void> {
  await page.keyboard.press('Escape');
  // Waits until the layer is gone, so that the next profile isn't looked for in the old one.
  await expect(layer(page)).toHaveCount(0);
}

test.describe('on a wide window', () => {
  test.use(desktop);

  test('an open profile shows that a friend request was accepted, and reports a full watch list', async ({
    page,
    control,
  }) => {
    const annasId = await control.idOf('Anna');
    const action = (name: string) => layer(page).getByRole('menuitem', { name, exact: true });
    const actionsButton = layer(page).getByRole('button', { name: 'mögliche Aktionen' }).first();
    await logIn(page);
    await openProfile(page, 'Kirschblüte');
    await actionsButton.hover();
    await action('Freundschaft anfragen').click();
    // The request is sent, withdrawn and sent again, so each action has to turn into its opposite
    // without the profile being opened anew.
    await action('Freundschaftsanfrage zurückziehen').click();
    await action('Freundschaft anfragen').click();
    await expect(action('Freundschaftsanfrage zurückziehen')).toBeVisible();
    // Kirschblüte accepts while Anna has the profile open. The actions must change by themselves:
    // neither withdrawing the request nor "Merken" is offered for a friend.
    await control.act('Kirschblüte', AcceptFriendRequestDocument, { userId: annasId });
    await expect(action('Freundschaftsanfrage zurückziehen')).toHaveCount(0);
    await expect(action('Merken')).toHaveCount(0);
    const celebration = layer(page).getByText('Ihr seid Freunde!');
    await expect(celebration).toBeVisible();
    await page.keyboard.press('Escape'); // closes the actions
    await closeProfile(page);
    await openProfile(page, 'Kirschblüte');
    // Shows that the profile has been filled, so the missing celebration below isn't just one that
    // hasn't loaded yet. It belongs to the moment of acceptance and must not return.
    await expect(profileOf(page, 'Kirschblüte').getByText('Zuletzt online')).toBeVisible();
    await expect(celebration).toHaveCount(0);
    await actionsButton.hover();
    await expect(actionsButton).toHaveAttribute('aria-expanded', 'true');
    // Escape closes the topmost thing first, here the actions, and `closeProfile` then presses it
    // again for the profile.
    await page.keyboard.press('Escape');
    await closeProfile(page);

    // The limit in this answer is the number that the message has to show, "nur 3 Mitglieder".
    const refusal = { __typename: 'WatchlistLimitReachedError', limit: 3 };
    await control.order('fault', { operation: 'AddToWatchlist', refusal, times: 1 });
    await openProfile(page, 'Lavendel'); // its actions open below the resting mouse
    await action('Merken').click();
    await expect(page.getByText('Du kannst dir nur 3 Mitglieder merken.')).toBeVisible();
    // The action is still offered, because the member wasn't added.
    await expect(action('Merken')).toBeVisible();
  });

  test('a profile tells whether friends are hidden, missing or couldn’t be loaded', async ({ page, control }) => {
    await logIn(page);
    const showFriends = () => layer(page).getByText('Freunde', { exact: true }).click();
    // Replaces just the field `friends` in the answer for a profile, and just once. An object
    // stands in for the field's value, while `true` makes it fail.
    const refuseFriends = (refusal: object | true) =>
      control.order('fault', { operation: 'GetUserForProfile', field: 'friends', refusal, times: 1 });

    await refuseFriends({ __typename: 'FriendsHiddenByPrivacy', unused: true });
    await openProfile(page, 'Waldfee');
    await showFriends();
    await expect(layer(page).getByText('versteckt die eigenen Freunde')).toBeVisible();
    await closeProfile(page);

    await refuseFriends({ __typename: 'FriendList', friends: [] });
    await openProfile(page, 'Waldfee');
    await showFriends();
    await expect(layer(page).getByText('hat noch keine Freunde')).toBeVisible();
    await closeProfile(page);

    await refuseFriends(true);
    await openProfile(page, 'Waldfee');
    await showFriends();
    // The fault was used up by the first loading, so the second try gets the real friends.
    await layer(page).getByRole('button', { name: 'Erneut versuchen' }).click();
    await expect(layer(page).getByText('Du hast 11 gemeinsame Freunde mit Waldfee!')).toBeVisible();
    await layer(page).getByRole('button', { name: 'Olli' }).first().click();
    await expect(profileOf(page, 'Olli')).toBeVisible();
    await page.goBack();
    // "Back" returns to Waldfee with the friends still shown, not to the first tab.
    await expect(layer(page).getByText('Du hast 11 gemeinsame Freunde mit Waldfee!')).toBeVisible();
  });

  test('"back" through an open photo leads to the tab where a profile was left', async ({ page, control }) => {
    // Looks only in the tab that is shown, so that finding the photo also proves which tab is
    // open.
    const photos = page.locator('.ProfileTab.shown').getByRole('button', { name: 'Foto 1 von 4' });
    await logIn(page);
    await page.goto(`/profile/${await control.idOf('Anna')}`);
    await layer(page).getByText('Fotos', { exact: true }).click();
    await photos.click();
    await page.locator('.Mur-SwipeableRow').getByText('Elbkind', { exact: true }).click();
    await expect(profileOf(page, 'Elbkind')).toBeVisible();
    // The first "back" leaves Elbkind's profile for the open photo, the second closes the photo
    // and has to end at the tab "Fotos".
    await page.goBack();
    await expect(page.getByText('Da hatten wir uns schon dreimal verlaufen')).toBeVisible();
    await page.goBack();
    await expect(photos).toBeVisible();
  });

  test('the address of a deleted member says that the member can’t be found', async ({ page }) => {
    await logIn(page);
    await page.goto('/profile/99999');
    await expect(layer(page).getByText('Dieses Mitglied ist nicht zu finden')).toBeVisible();
  });

  test('the card beside a nick can send a message, and closes when the mouse leaves it', async ({ page, control }) => {
    await control.order('life', { answers: false, bustle: false });
    await logIn(page);
    await page.locator('.NickListEntry', { hasText: 'Basti' }).hover();
    const message = page.getByRole('textbox', { name: 'Schreib eine Nachricht' });
    await message.fill('Moin!');
    await message.press('Enter');
    await expect(page.getByText('Nachricht gesendet!')).toBeVisible();
    // Moves in three steps, so that the page sees the mouse on its way out and not just at its
    // goal.
    await page.mouse.move(300, 800, { steps: 3 });
    await expect(page.getByText('Nachricht gesendet!')).toHaveCount(0);
  });

  test('a drag that begins on an arrow of that card turns the pictures with the mouse', async ({ page, control }) => {
    await control.order('life', { answers: false, bustle: false });
    await control.order('say', { nick: 'Nordlicht', channel: 'Lagerfeuer', text: 'Moin!' });
    await logIn(page);
    await page.locator('.NickListEntry', { hasText: 'Nordlicht' }).hover();
    await expect(page.getByText('1/61')).toBeVisible();
    const arrow = page.locator('.QuickWhoisPlace').getByRole('button', { name: 'Weiter' });
    await arrow.hover();
    await page.mouse.down();
    // The mouse goes from the middle of the arrow to 150 pixels left of its edge, at the same
    // height.
    const { x, y, height } = (await arrow.boundingBox())!;
    await page.mouse.move(x - 150, y + height / 2, { steps: 5 });
    await page.mouse.up();
    // Exactly one picture further: if the drag also counted as a press on the arrow, it would be
    // two.
    await expect(page.getByText('2/61')).toBeVisible();
  });
});

test.describe('on a phone', () => {
  test.use(phone);

  test('the details of a profile can be dragged over the photo, and dragging the photo down closes the profile', async ({
    page,
    control,
  }) => {
    await logIn(page);
    await page.goto(`/profile/${await control.idOf('Bergfex')}`);
    const profile = profileOf(page, 'Bergfex');
    // Starts at a given height and moves straight up or down; a negative distance goes up.
    const drag = async (fromY: number, distance: number) => {
      const finger = await putFinger(page, 195, fromY);
      await finger.move(0, distance);
      await finger.lift();
    };
    const nickTop = async () => (await profile.getByText('Bergfex', { exact: true }).first().boundingBox())!.y;
    // The position is polled because the view is still moving. Above 390 the details lie low and
    // leave the photo free, below 20 they cover it.
    await expect.poll(nickTop).toBeGreaterThan(390);
    // A view that has just arrived ignores touches for a moment.
    const isReachable = () => page.evaluate(() => !!document.elementFromPoint(195, 700)?.closest('.ProfilePage'));
    // Asks the browser what lies at a point where the finger will go down. Until that is the
    // profile, a drag would have no effect on it.
    await expect.poll(isReachable).toBe(true);

    await drag(700, -600);
    await expect.poll(nickTop).toBeLessThan(20);
    await atRest(profile.getByText('Allgemein')); // a busy browser would go on scrolling in the next tab
    await profile.getByText('Freunde', { exact: true }).tap();
    await expect(profile.getByText('gemeinsame Freunde mit Bergfex')).toBeVisible();
    // Changing the tab must not let the details slide down again.
    await expect.poll(nickTop).toBeLessThan(20);

    // The first drag downwards just uncovers the photo. The profile closes only with the second
    // one, which starts on the photo itself.
    await drag(200, 600);
    await expect.poll(nickTop).toBeGreaterThan(390);
    await drag(150, 500);
    await expect(layer(page)).toHaveCount(0);
  });
});
