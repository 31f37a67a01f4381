import { Fragment } from 'preact';
import { useState } from 'preact/hooks';
import type { BlockProps } from '../block-props.ts';
import type { PromptBlock } from '../configuration.ts';
import { registrationStore } from '../registration-store.ts';
import { useFooter } from '../use-footer.ts';
import { registrationWizard } from '../wizard.ts';

/** Asks for consent. Declining leads to the next page of the question, and on the last page ends the registration. */
export function Prompt({ block, renderBlocks }: BlockProps<PromptBlock>) {
  const [page, setPage] = useState(0);
  const isLastPage = page === block.blocks.length - 1;

  function accept() {
    registrationStore.agreeToPrivacy();
    registrationWizard.nextStep();
  }

  function decline() {
    if (!isLastPage) return setPage(page + 1);
    registrationStore.abortRegistration();
    registrationWizard.abort();
  }

  useFooter({ mode: 'WithDeclineButton', acceptHandler: accept, declineHandler: decline }, page);
  return <Fragment key={page}>{renderBlocks(block.blocks[page]!.prompts)}</Fragment>;
}
