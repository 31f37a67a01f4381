/** The community's pattern, in the light or dark form that suits the surface. Its parent has to be positioned. */
export function PatternBackground() {
  return <div className="Mur-PatternBackground" />;
}
