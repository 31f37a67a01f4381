import type { ComponentChildren } from 'preact';
import { useMemo } from 'preact/hooks';

/** The formatting elements that the service may use. */
const formatting = ['B', 'STRONG', 'I', 'EM', 'U', 'BR'];

/** Shows a text of the service with its formatting and web links. All other markup is shown as plain text. */
export function InlineMarkup({ text }: { text: string }) {
  // A document parsed this way runs no scripts and loads no files.
  const nodes = useMemo(() => new DOMParser().parseFromString(text, 'text/html').body.childNodes, [text]);
  return <p class="rich-text">{[...nodes].map(asContent)}</p>;
}

function asContent(node: Node): ComponentChildren {
  if (!(node instanceof Element)) return node.textContent;
  const content = [...node.childNodes].map(asContent);
  const Formatting = node.nodeName.toLowerCase() as 'b';
  if (formatting.includes(node.nodeName)) return <Formatting>{content}</Formatting>;
  const address = node.nodeName === 'A' && node.getAttribute('href');
  if (!address || !/^https?:\/\//i.test(address)) return content;
  return (
    <a class="rich-text" href={address} target="_blank" rel="noreferrer">
      {content}
    </a>
  );
}
