import type { ComponentType } from 'preact';

/**
 * Visitors may press buttons before the page's script has loaded. The last pressed button is remembered and pressed
 * again afterwards. Until then, forms must not reload the page.
 */
const keepEarlyPress =
  "onsubmit=function(e){e.preventDefault()};onclick=function(e){earlyPress=e.target.closest('[data-island] button')}";

/**
 * Lets a double press of a link open one page. Its second press often hits a link at the same place of the next page,
 * even before that page's script has loaded. Phones don't always count taps, so times are compared, too: those of
 * events start at 0 with each page.
 */
const ignoreDoublePresses = `{
  let latest = 0;
  addEventListener('click', event => {
    if (!event.target.closest('a') || event.detail === 0) return;
    const isDoubleTap = event.pointerType !== 'mouse' && event.timeStamp - latest < 250;
    if (event.detail === 2 || isDoubleTap) event.preventDefault();
    latest = event.timeStamp;
  });
}`;

interface IslandProps<Props> {
  /** The name by which the page's script finds the island. */
  name: string;
  component: ComponentType<Props>;
  props: Props;
}

/** A part of the page that becomes interactive. Its props are stored in the page for the script. */
export function Island<Props extends object>({ name, component: Component, props }: IslandProps<Props>) {
  // A "<" could close the script element early.
  const record = JSON.stringify(props).replaceAll('<', '\\u003c');
  return (
    <>
      {/* biome-ignore lint/security/noDangerouslySetInnerHtml: the text of a script element can't be escaped as markup. */}
      <script dangerouslySetInnerHTML={{ __html: `${keepEarlyPress};${ignoreDoublePresses}` }} />
      <div data-island={name}>
        <Component {...props} />
      </div>
      {/* biome-ignore lint/security/noDangerouslySetInnerHtml: the text of a script element can't be escaped as markup. */}
      <script type="application/json" data-props={name} dangerouslySetInnerHTML={{ __html: record }} />
    </>
  );
}
