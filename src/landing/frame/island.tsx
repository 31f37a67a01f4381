import type { ComponentType } from 'preact';

/**
 * Visitors may press buttons before the page's script has loaded. The last pressed button is remembered and pressed
 * again afterwards. Until then, forms must not reload the page.
 */
const keepEarlyPress =
  "onsubmit=function(e){e.preventDefault()};onclick=function(e){earlyPress=e.target.closest('[data-island] button')}";

/**
 * A double click on a link opens one page. Its second click often hits a link at the same place of the next page, even
 * before that page's script has loaded. Must not contain characters that are escaped in markup.
 */
const ignoreDoubleClicks =
  "addEventListener('click',function(e){if(e.detail==2)if(e.target.closest('a'))e.preventDefault()})";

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
      <script>{`${keepEarlyPress};${ignoreDoubleClicks}`}</script>
      <div data-island={name}>
        <Component {...props} />
      </div>
      {/* biome-ignore lint/security/noDangerouslySetInnerHtml: the text of a script element can't be escaped as markup. */}
      <script type="application/json" data-props={name} dangerouslySetInnerHTML={{ __html: record }} />
    </>
  );
}
