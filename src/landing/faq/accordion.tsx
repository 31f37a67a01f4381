/*
 * Shows questions as buttons that fold out their answers. One record in the component's state
 * remembers which positions are open, and a click flips just one of them. Answers stay in the page
 * while closed and only the class open changes, so aria-controls has an element to point to at any
 * time.
 */
import { useId, useState } from 'preact/hooks';
import { Icon } from '../common/icons.tsx';
import { Text } from '../common/text.tsx';
import './accordion.css';

/** The texts may contain markup. They come from the site's editors. */
export interface AccordionItem {
  question: string;
  answer: string;
}

/** A list of questions. Each opens its answer independently of the others. */
export function Accordion({ items }: { items: AccordionItem[] }) {
  // Prefixes the ids that tie buttons to answers, so two accordions on one page don't clash.
  const id = useId();
  // Keyed by position, starting empty: a click on the third question gives {2: true}, another one
  // {2: false}. The state belongs to the position, so if the items were reordered, the open mark
  // would not move along. In the click handler, items means this record and not the list of
  // questions.
  const [openItems, setOpenItems] = useState<Record<number, boolean>>({});
  return (
    <div class="accordion">
      {items.map(({ question, answer }, index) => {
        // Positions never clicked are missing from the record and count as closed.
        const isOpen = openItems[index] ?? false;
        return (
          // biome-ignore lint/suspicious/noArrayIndexKey: items are identified by their position.
          <div key={index} class={isOpen ? 'accordion-item open' : 'accordion-item'}>
            <button
              type="button"
              id={`${id}-question-${index}`}
              aria-expanded={isOpen}
              aria-controls={`${id}-answer-${index}`}
              onClick={() => setOpenItems(items => ({ ...items, [index]: !items[index] }))}
            >
              <BulletIcon />
              <Text as="h2" bold>
                <Markup html={question} />
              </Text>
              <ChevronIcon />
            </button>
            <section class="accordionRegion" id={`${id}-answer-${index}`} aria-labelledby={`${id}-question-${index}`}>
              <Text as="div" state="secondary">
                <Markup html={answer} />
              </Text>
            </section>
          </div>
        );
      })}
    </div>
  );
}

/**
 * Inserts the text as HTML without escaping it, so a literal < or & has to be written as an
 * entity.
 */
function Markup({ html }: { html: string }) {
  // biome-ignore lint/security/noDangerouslySetInnerHtml: the texts come from the site's editors.
  return <span dangerouslySetInnerHTML={{ __html: html }} />;
}

const BulletIcon = () => (
  <svg class="accordion-bullet" viewBox="0 0 24 18" aria-hidden="true">
    <path d="M7 1h10a6 6 0 0 1 0 12h-6l-5 4v-4.1A6 6 0 0 1 7 1Z" />
    <circle cx="8.5" cy="7" r="1.2" />
    <circle cx="12" cy="7" r="1.2" />
    <circle cx="15.5" cy="7" r="1.2" />
  </svg>
);

const ChevronIcon = () => (
  <Icon>
    <path d="M6 9.5l6 6 6-6" />
  </Icon>
);
