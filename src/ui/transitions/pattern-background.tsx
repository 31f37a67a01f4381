/** The community's background pattern, in light or dark to suit the surface. The parent must be positioned. */
export function PatternBackground() {
  return <div className="Mur-PatternBackground" />;
}
