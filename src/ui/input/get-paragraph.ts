import { $getRoot, type ElementNode } from 'lexical';

/** All of an editor's text stands in one paragraph. */
export const getParagraph = () => $getRoot().getFirstChild() as ElementNode | null;
