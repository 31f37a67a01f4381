/*
 * Offers the upload of a picture, or moves on at once if the visitor is too young for it.
 * PhotoChooser keeps the picture in registrationStore and the name of a refused file in its own
 * state. Whether there is a picture decides about the title, the label and the footer.
 */
import { useState } from 'preact/hooks';
import { Icon } from '../../common/icons.tsx';
import { Text } from '../../common/text.tsx';
import { useCell } from '../../common/use-cell.ts';
import { useOnShown } from '../../common/use-on-shown.ts';
import type { BlockProps } from '../block-props.ts';
import { choosePicture } from '../choose-picture.ts';
import type { UploadPhotoInputBlock } from '../configuration.ts';
import { registrationAnalytics } from '../funnel.ts';
import { registrationStore } from '../registration-store.ts';
import { useFooter } from '../use-footer.ts';
import { registrationWizard } from '../wizard.ts';
import './upload-photo-input-block.css';

/** Asks for a profile picture. Skipped for newcomers below the minimum age. */
export function UploadPhotoInput({ block }: BlockProps<UploadPhotoInputBlock>) {
  // Decided once, on the first render, so it can't change while the step is shown. A missing age
  // counts as 0: with a minimum of "18", it is skipped like 17, while 18 passes.
  const [isOldEnough] = useState(() => (registrationStore.data.value.age ?? 0) >= Number(block.minAgeToShow));
  return isOldEnough ? <PhotoChooser block={block} /> : <SkippedStep />;
}

function SkippedStep() {
  // Moves on only after the step is shown, because rendering itself must not change the wizard.
  useOnShown(() => registrationWizard.next());
  return null;
}

function PhotoChooser({ block }: { block: UploadPhotoInputBlock }) {
  const { image } = useCell(registrationStore.data);
  const [refusedFile, setRefusedFile] = useState<string>();
  const label = image ? block.labelUploaded : block.label;
  // Without a picture the step can be skipped, which is logged under the step's id: "photo" gives
  // "photo_Later".
  useFooter(
    image
      ? { mode: 'NextButton', buttonInitiallyEnabled: true }
      : { mode: 'Skippable', beforeNext: stepId => registrationAnalytics.log(`${stepId}_Later`) },
    image,
  );

  // Used by the square and by the button below it, so an uploaded picture can still be replaced.
  const choose = () =>
    choosePicture(label, {
      onChosen: chosen => {
        // An accepted file removes the message about an earlier refused one. A refusal, in turn,
        // leaves the stored picture as it is.
        setRefusedFile(undefined);
        registrationStore.answer({ image: chosen });
      },
      onRefused: setRefusedFile,
    });
  return (
    <>
      <Text as="h2" type="headline">
        {image ? block.titleUploaded : block.title}
      </Text>
      <button type="button" class="photo-square" aria-label={label} onClick={choose}>
        {image ? (
          <img src={image.base64Image} alt="" />
        ) : (
          <>
            <img class="photo-placeholder" src={block.placeholderImage.filename} alt="" />
            <Icon>
              <path d="M12 15.5V4M7.5 8 12 3.5 16.5 8M4.5 14.5V18q0 2 2 2h11q2 0 2-2v-3.5" />
            </Icon>
            <Text state="secondary">{label}</Text>
          </>
        )}
      </button>
      {image && (
        <button type="button" class="text-button" onClick={choose}>
          <Text state="highlighted">{label}</Text>
        </button>
      )}
      {refusedFile && (
        <div role="alert">
          <Text type="tiny" state="error">
            {block.errorWrongFile.replace('{{fileName}}', refusedFile)}
          </Text>
        </div>
      )}
    </>
  );
}
