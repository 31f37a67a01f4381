interface SvgRendererProps {
  /** Markup that ships with the client, never a text from the service. */
  svg: string;
  width: number;
  height: number;
  color?: string;
}

/** Shows a drawing held as text, in a colour of the theme. */
export function SvgRenderer({ svg, width, height, color }: SvgRendererProps) {
  return (
    <div
      className="Mur-SvgRenderer"
      style={{ width, height, color }}
      // biome-ignore lint/security/noDangerouslySetInnerHtml: the client's own drawings
      dangerouslySetInnerHTML={{ __html: svg }}
    />
  );
}
