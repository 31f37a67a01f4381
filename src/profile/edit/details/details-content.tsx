/*
 * Draws the form for editing the profile details from the entries that the editor holds. The
 * fields are grouped by category, and each one gets the same editor and its own field name to work
 * with. The fill bar needs at least one entry, and a notice takes the place of the list if no
 * category has fields.
 */
import { useService } from '#core/container/container-context.ts';
import { ErrorBoundary } from '#core/failures/error-boundary.tsx';
import { defineTexts } from '#core/i18n/define-texts.ts';
import { $I18n } from '#core/service-ids.ts';
import { Flex, FlexCol } from '#ui/layout/box.tsx';
import { ScrollView } from '#ui/layout/scroll-view.tsx';
import { Image } from '#ui/media/image.tsx';
import noDetailsPicture from '#ui/pictures/profile/no-details.svg';
import { TitledAdornmentRow } from '#ui/router/titled-adornment-row.tsx';
import { Text } from '#ui/text/text.tsx';
import {
  profileEntryCategories,
  profileEntryDefinitions,
  profileEntryOrder,
} from '../../entries/profile-entry-definitions.ts';
import type { ProfileDetailsEditor } from '../profile-details-editor.ts';
import { EditProfileEntry } from './edit-profile-entry.tsx';
import { NicknameEntry } from './nickname-entry.tsx';
import { ProfileFillBar } from './profile-fill-bar.tsx';

const texts = defineTexts({
  noDetails: {
    id: 'PROFILE_NO_DETAILS_AVAILABLE',
    de: 'Zu diesem Mitglied gibt es noch keine Details.',
    en: 'There are no details for this user yet.',
  },
});

interface DetailsContentProps {
  editor: ProfileDetailsEditor;
}

export function DetailsContent({ editor }: DetailsContentProps) {
  return (
    <ScrollView flex={1} minHeight={0} minWidth={0}>
      {editor.entriesByField.size > 0 && <ProfileFillBar editor={editor} />}
      <EditProfileDetailsContent editor={editor} />
    </ScrollView>
  );
}

/** Lists the fields by category. Not an observer, because editing never adds or removes fields. */
function EditProfileDetailsContent({ editor }: DetailsContentProps) {
  const i18n = useService($I18n);
  // Goes through the fixed lists instead of the editor's map, so the order of the map doesn't
  // matter. A field needs both an entry in the editor and a definition with this category. Without
  // a definition the comparison is made with undefined, and the field is left out.
  const categories = profileEntryCategories
    .map(({ category, heading }) => ({
      category,
      heading,
      fields: profileEntryOrder.filter(
        field => editor.entriesByField.has(field) && profileEntryDefinitions[field]?.category === category,
      ),
    }))
    .filter(({ fields }) => fields.length > 0);
  // Decided after the grouping, so it also applies when there are entries but none of them fits a
  // category.
  if (categories.length === 0) return <NoDetails />;
  // The nickname row takes nothing from the editor and is put first in the general category by
  // hand. Categories without fields are already gone at this point, so it appears only together
  // with at least one other general field.
  return (
    <FlexCol pb="xxlarge">
      {categories.map(({ category, heading, fields }) => (
        <FlexCol key={category} pt="tiny">
          {heading && <TitledAdornmentRow title={i18n.format(heading)} />}
          {category === 'general' && <NicknameEntry />}
          {fields.map(field => (
            <ErrorBoundary key={field} name={`Profile entry ${field}`}>
              <EditProfileEntry editor={editor} field={field} />
            </ErrorBoundary>
          ))}
        </FlexCol>
      ))}
    </FlexCol>
  );
}

function NoDetails() {
  const i18n = useService($I18n);
  return (
    <FlexCol minHeight={124} py="xxlarge" placeItems="center" gap="small">
      <Flex opacity={0.66}>
        <Image src={noDetailsPicture} width={82} height={41} resizeMode="contain" />
      </Flex>
      <Text bold state="tertiary">
        {i18n.format(texts.noDetails)}
      </Text>
    </FlexCol>
  );
}
