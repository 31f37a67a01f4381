import { type RefObject, useEffect, useState } from 'react';

/** Returns a function that checks whether the element contains text that the member has typed. */
export function useTypedText(element: RefObject<HTMLElement | null>): () => boolean {
  const [fields] = useState(() => new Set<EventTarget>());
  useEffect(() => {
    const layer = element.current;
    // Uses `beforeinput`, because text editors prevent the later `input` event.
    const remember = ({ target }: Event) => target && fields.add(target);
    layer?.addEventListener('beforeinput', remember);
    return () => layer?.removeEventListener('beforeinput', remember);
  }, [element, fields]);
  return () => [...fields].some(field => element.current?.contains(field as Node) && readText(field) !== '');
}

const readText = (field: EventTarget) =>
  (field instanceof HTMLInputElement || field instanceof HTMLTextAreaElement
    ? field.value
    : ((field as Node).textContent ?? '')
  ).trim();
