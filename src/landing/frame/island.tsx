import type { ComponentType } from 'preact';

/**
 * On a slow line a page can be read and answered before its script is there. What was pressed last is pressed again
 * then; until that a form mustn't load the page anew.
 */
const keepEarlyPress =
  "onsubmit=function(e){e.preventDefault()};onclick=function(e){earlyPress=e.target.closest('[data-island] button')}";

interface IslandProps<Props> {
  /** By this name the page's script finds its island. */
  name: string;
  component: ComponentType<Props>;
  props: Props;
}

/** A part of a page that comes alive, with the record that its component needs for that. */
export function Island<Props extends object>({ name, component: Component, props }: IslandProps<Props>) {
  // A "<" could end the script element early.
  const record = JSON.stringify(props).replaceAll('<', '\\u003c');
  return (
    <>
      <script>{keepEarlyPress}</script>
      <div data-island={name}>
        <Component {...props} />
      </div>
      {/* biome-ignore lint/security/noDangerouslySetInnerHtml: a script's text is data, which can't be escaped as markup. */}
      <script type="application/json" data-props={name} dangerouslySetInnerHTML={{ __html: record }} />
    </>
  );
}
