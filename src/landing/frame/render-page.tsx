/*
 * Turns the name of a file below `pages/` into the HTML of that page's head and body. The page
 * modules supply both as nodes, which become strings only when renderPage is called for their
 * file.
 */
import type { VNode } from 'preact';
import { renderToString } from 'preact-render-to-string';
import { faqPage } from '../faq/faq-page.tsx';
import { loginPage } from '../login/login-page.tsx';
import { resetPasswordPage } from '../login/reset-password-page.tsx';
import { shopPage } from '../shop/shop-page.tsx';
import { startPage } from '../start/start-page.tsx';

export interface LandingPage {
  head: VNode;
  body: VNode;
}

/** The site's pages by their file below `pages/`. */
const pages: Record<string, LandingPage> = {
  'landing-page/index.html': startPage,
  'landing-page/login/index.html': loginPage,
  'landing-page/reset-password.html': resetPasswordPage,
  'landing-page/shop/index.html': shopPage,
  'landing-page/faq/index.html': faqPage,
};

export function renderPage(file: string) {
  const page = pages[file];
  // The name must match a key exactly. An unlisted file stops with an error instead of producing
  // an empty page.
  if (!page) throw new Error(`Unknown page: ${file}`);
  return { head: renderToString(page.head), body: renderToString(page.body) };
}
