import type { ComponentChildren } from 'preact';
import { useMemo } from 'preact/hooks';

/** What the service may use to stress a word. */
const formatting = ['B', 'STRONG', 'I', 'EM', 'U', 'BR'];

/** Shows a text of the service with its formatting and web links; any other markup in it counts as plain text. */
export function InlineMarkup({ text }: { text: string }) {
  // A parsed document runs no scripts and loads nothing.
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
