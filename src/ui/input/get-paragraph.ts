import { $getRoot, type ElementNode } from 'lexical';

/** Returns the editor's only paragraph, which contains all of its text. */
export const getParagraph = () => $getRoot().getFirstChild() as ElementNode | null;
