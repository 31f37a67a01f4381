interface SvgRendererProps {
  /** SVG markup that ships with the client. Never pass text from the service: it isn't escaped. */
  svg: string;
  width: number;
  height: number;
  color?: string;
}

/** Shows an SVG drawing that is stored as text. */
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
