import './shade-preset.css';

/** Sets its positioned parent a little off: darker on dark content, lighter on light content. */
export function ShadePreset({ type = 'weak' }: { type?: 'weak' | 'strong' }) {
  return <div className={`Mur-FlexCol position-absolute inset-none ShadePreset-${type}`} />;
}
