import type { ComponentType } from 'preact';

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
      <div data-island={name}>
        <Component {...props} />
      </div>
      {/* biome-ignore lint/security/noDangerouslySetInnerHtml: a script's text is data, which can't be escaped as markup. */}
      <script type="application/json" data-props={name} dangerouslySetInnerHTML={{ __html: record }} />
    </>
  );
}

/** Keeps what a member submits before the island is alive; without it the browser would load the page anew. */
export function EarlySubmit() {
  return <script>{'onsubmit=function(e){e.preventDefault();earlySubmit=e.target}'}</script>;
}
