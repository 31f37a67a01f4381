/*
 * Draws two cards, one for the community and one with the packages from a virtual module, which
 * the build supplies in place of a source file. The page holds the id of the package whose licence
 * is open and passes each row a flag and a shared toggle. The rows are memoized, so the toggle has
 * to keep its identity between renders.
 */
import { type UsedLicense, usedLicenses } from 'virtual:licences';
import { memo, type ReactNode, useCallback, useState } from 'react';
import { createInjectedComponent } from '#core/container/injected-component.tsx';
import { $I18n } from '#core/service-ids.ts';
import { Box, FlexCol } from '#ui/layout/box.tsx';
import { ScrollView } from '#ui/layout/scroll-view.tsx';
import { Spacer } from '#ui/layout/spacer.tsx';
import { Image } from '#ui/media/image.tsx';
import coffeePicture from '#ui/pictures/settings/coffee.svg';
import unicornPicture from '#ui/pictures/settings/unicorn.svg';
import { Link } from '#ui/text/link.tsx';
import { Text } from '#ui/text/text.tsx';
import { creditsTexts } from './credits-texts.ts';

/** Thanks the community, and lists the packages used by the client with their licences. */
export const Credits = createInjectedComponent(
  { name: 'Credits', inject: { i18n: $I18n } },
  function Credits({ i18n }) {
    // A single id means that at most one licence is open at a time. Undefined means that all are
    // closed.
    const [openId, setOpenId] = useState<string>();
    // The update works from the previous state, so the callback needs no dependencies and stays
    // the same function. If "a" is open, pressing "b" closes "a" and opens "b", and pressing "b"
    // again closes it.
    const toggle = useCallback((id: string) => setOpenId(open => (open === id ? undefined : id)), []);
    return (
      <ScrollView size="full">
        <Card
          header={i18n.format(creditsTexts.community)}
          title={i18n.format(creditsTexts.communityTitle)}
          text={i18n.format(creditsTexts.communityText)}
          imageSource={unicornPicture}
        />
        <Card
          header={i18n.format(creditsTexts.developers)}
          title={i18n.format(creditsTexts.developersTitle)}
          text={i18n.format(creditsTexts.developersText)}
          imageSource={coffeePicture}
        >
          {usedLicenses.map(license => (
            <CreditedLibrary
              key={license.id}
              licenseInfo={license}
              showLicense={license.id === openId}
              onClick={toggle}
            />
          ))}
        </Card>
        <Spacer size="xxlarge" />
      </ScrollView>
    );
  },
);

interface CardProps {
  header: string;
  title: string;
  text: string;
  imageSource: string;
  /**
   * Without children the card ends after its text and leaves no extra padding.
   */
  children?: ReactNode;
}

function Card({ header, title, text, imageSource, children }: CardProps) {
  return (
    <FlexCol p="base" flexShrink={0}>
      <Text type="body2" state="tertiary" bold ml="base" mb="minor">
        {header}
      </Text>
      <FlexCol bg="contentLightBg" shadow="Shadow1" borderRadius="base" p="base" gap="minor">
        <Image src={imageSource} size={70} />
        <Text type="subtitle">{title}</Text>
        <Text type="body2" state="tertiary">
          {text}
        </Text>
        {children && (
          <FlexCol pt="minor" gap="small" alignItems="flex-start">
            {children}
          </FlexCol>
        )}
      </FlexCol>
    </FlexCol>
  );
}

interface CreditedLibraryProps {
  licenseInfo: UsedLicense;
  showLicense: boolean;
  onClick: (id: string) => void;
}

/**
 * Thanks to the memo, a press renders at most two rows again: the one that closes and the one that
 * opens. This relies on the licence objects and the callback being the same in each render.
 */
const CreditedLibrary = memo(function CreditedLibrary({ licenseInfo, showLicense, onClick }: CreditedLibraryProps) {
  const { id, name, version, licenseName, licenseText } = licenseInfo;
  // A missing licence name or text is filtered out before joining, so no blank lines are left in
  // its place. The white-space style keeps the line breaks of the licence, and the wrap style
  // breaks long words that would overflow the box.
  return (
    <>
      <Link type="body1" onPress={() => onClick(id)}>
        {name} {version}
      </Link>
      {showLicense && (
        <Box bg="rgb(244, 244, 244)" borderRadius={5} p="minor" maxWidth="100%">
          <Text type="tiny" state="secondary" selectable style={{ whiteSpace: 'pre-wrap', overflowWrap: 'anywhere' }}>
            {[licenseName, licenseText].filter(Boolean).join('\n\n')}
          </Text>
        </Box>
      )}
    </>
  );
});
