/*
 * Turns the configured blocks of a registration step into components. RegistrationStep sets up the
 * footer and passes its blocks to BlockList, which looks up each one by its component name. Blocks
 * that contain others, such as ShowIf and AbTest, call renderBlocks, which leads back to
 * BlockList, so blocks can be nested to any depth.
 */
import type { ComponentType } from 'preact';
import type { BlockProps } from './block-props.ts';
import { AbTest } from './blocks/ab-test-block.tsx';
import { AgeInput } from './blocks/age-input-block.tsx';
import { Content } from './blocks/content-block.tsx';
import { EroticChannelInput } from './blocks/erotic-channel-input-block.tsx';
import { FinishRegistration } from './blocks/finish-registration-block.tsx';
import { GenderInput } from './blocks/gender-input-block.tsx';
import { InterestInput } from './blocks/interest-input-block.tsx';
import { NicknameInput } from './blocks/nickname-input-block.tsx';
import { PasswordInput } from './blocks/password-input-block.tsx';
import { Prompt } from './blocks/prompt-block.tsx';
import { ShowIf } from './blocks/show-if-block.tsx';
import { UploadPhotoInput } from './blocks/upload-photo-input-block.tsx';
import type { Block, TopLevelStep } from './configuration.ts';
import { useFooter } from './use-footer.ts';

/**
 * The keys must equal the component names used in the configuration. The satisfies clause stops
 * compilation if a block type has no entry here, or one that takes other props.
 */
const components = {
  AbTest,
  AgeInput,
  Content,
  EroticChannelInput,
  FinishRegistration,
  GenderInput,
  InterestInput,
  NicknameInput,
  PasswordInput,
  Prompt,
  RegistrationStep,
  ShowIf,
  UploadPhotoInput,
} satisfies { [Name in Block['component']]: ComponentType<BlockProps<Extract<Block, { component: Name }>>> };

interface BlockListProps {
  blocks?: readonly Block[];
  branch: string;
}

/** Renders each block with the component for its type. */
function BlockList({ blocks = [], branch }: BlockListProps) {
  // Keeps the branch, so that a containing block only has to pass its inner list.
  const renderBlocks = (inner: readonly Block[]) => <BlockList blocks={inner} branch={branch} />;
  return blocks.map((block, place) => {
    // The cast adds undefined because a configuration loaded at run time can name a component that
    // isn't in the list.
    const Component = components[block.component] as ComponentType<BlockProps> | undefined;
    // biome-ignore-start lint/suspicious/noArrayIndexKey: blocks have no id and are identified by their position.
    if (!Component) return <p key={place}>Unknown component type: {block.component}</p>;
    return <Component key={place} block={block} branch={branch} renderBlocks={renderBlocks} />;
    // biome-ignore-end lint/suspicious/noArrayIndexKey: see above
  });
}

/** Renders a step. If it is conditional, its condition was already checked by the wizard. */
export function RegistrationStep({ block, branch }: { block: TopLevelStep; branch: string }) {
  useFooter({ mode: 'NextButton', buttonInitiallyEnabled: true }, block);
  return (
    <div class="step-blocks">
      <BlockList blocks={block.blocks} branch={branch} />
    </div>
  );
}
