/*
 * Presents three illustrated steps and a button that activates the mentor system through a GraphQL
 * mutation. The component keeps no state for the outcome: after a success it waits to be replaced
 * from outside, and a failure is answered with a snackbar. The first display, the press on the
 * button and the press on the link are logged under one shared category.
 */
import { useGraphQlMutation } from '#connection/hooks/use-graphql-mutation.ts';
import { activateMentorSystem } from '#connection/operations/mentor.ts';
import { useLogEvent } from '#core/analytics/use-log-event.ts';
import { createInjectedComponent } from '#core/container/injected-component.tsx';
import { useOnceShown } from '#core/container/use-once-shown.ts';
import { defineTexts } from '#core/i18n/define-texts.ts';
import { $I18n } from '#core/service-ids.ts';
import { $MentorService } from '#engagement/mentor/service-ids.ts';
import { Button } from '#ui/controls/buttons/button.tsx';
import { Flex, FlexCol } from '#ui/layout/box.tsx';
import { ScrollView } from '#ui/layout/scroll-view.tsx';
import { Image } from '#ui/media/image.tsx';
import collectPicture from '#ui/pictures/mentor/collect.svg';
import rewardsPicture from '#ui/pictures/mentor/rewards.svg';
import talkPicture from '#ui/pictures/mentor/talk.svg';
import { $SnackbarService } from '#ui/service-ids.ts';
import { Text } from '#ui/text/text.tsx';

const texts = defineTexts({
  title: {
    id: 'mentorsystem.mentor-available.title',
    de: 'Willkommen im Mentorsystem!',
    en: 'Welcome to the mentor system!',
  },
  collect: {
    id: 'mentorsystem.mentor-available.description1',
    de: 'Werde Mentor und sammle Punkte, Smileys und Murvel.',
    en: 'Become a mentor and collect points, smileys and murvel.',
  },
  talk: {
    id: 'mentorsystem.mentor-available.description2',
    de: 'Beginne eine Unterhaltung mit deinem möglichen Mentee und werde Mentor-Anwärter.',
    en: 'Strike up a conversation with your potential mentee and become a mentor candidate.',
  },
  rewards: {
    id: 'mentorsystem.mentor-available.description3',
    de: 'Je aktiver du bist, desto mehr Belohnungen kannst du sammeln, bis hin zur Ehrenmitgliedschaft.',
    en: 'The more active you are, the more rewards you can collect, up to and including honorary membership.',
  },
  start: { id: 'mentorsystem.mentor-available.start', de: 'Jetzt als Mentor starten', en: 'Start as a mentor now' },
});

/**
 * Shown in this order. The widest picture, 61, matches the fixed width of the picture column in
 * the layout below, so a wider one needs a change there too.
 */
const steps = [
  { picture: collectPicture, width: 39, height: 32, text: texts.collect },
  { picture: talkPicture, width: 35, height: 26, text: texts.talk },
  { picture: rewardsPicture, width: 61, height: 39, text: texts.rewards },
];

/** Invites a member to look after newcomers. Replaced by the list of mentees when the service sends the new status. */
export const MentorSystemWelcome = createInjectedComponent(
  { name: 'MentorSystemWelcome', inject: { i18n: $I18n, mentors: $MentorService, snackbars: $SnackbarService } },
  function MentorSystemWelcome({ i18n, mentors, snackbars }) {
    const logEvent = useLogEvent();
    const track = (item: string) => logEvent('Contacts_Mentorlist', item);
    // Logging directly in the render body would repeat the event with each rerender.
    useOnceShown(() => track('FirstOpenShown'));

    const [activate] = useGraphQlMutation(activateMentorSystem);
    const start = async () => {
      // Logged before the request, so that the press counts even if the activation fails.
      track('FirstOpenStart');
      const { data } = await activate();
      // Covers two cases: no data at all, where the type is undefined, and an answer of another
      // type than "Success". In both, the invitation stays on screen and the button can be pressed
      // again.
      if (data?.__typename !== 'Success') snackbars.showGenericError();
    };
    // The column fills a narrow screen, but stops at 480 and is centred on a wider one. Each
    // picture is centred in a box of 61 that can't shrink, so that the texts begin at the same
    // edge: the picture with a width of 35 has 13 free on either side. Long texts wrap beside the
    // box instead of squeezing it.
    return (
      <ScrollView flex={1}>
        <FlexCol p="large" gap="large" width="full" maxWidth={480} alignSelf="center">
          <Text type="title" bold>
            {i18n.format(texts.title)}
          </Text>
          {steps.map(({ picture, width, height, text }) => (
            <Flex key={text.id} alignItems="center" gap="base">
              <Flex width={61} flexShrink={0} justifyContent="center">
                <Image src={picture} width={width} height={height} resizeMode="contain" />
              </Flex>
              <Text>{i18n.format(text)}</Text>
            </Flex>
          ))}
          <Button onPress={start}>{i18n.format(texts.start)}</Button>
          <mentors.MentorSystemLink onPress={() => track('FirstOpenMoreInformation')} />
        </FlexCol>
      </ScrollView>
    );
  },
);
