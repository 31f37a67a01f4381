import './shade-preset.css';

/** Tints its positioned parent slightly: darker on dark surfaces, lighter on light ones. */
export function ShadePreset({ type = 'weak' }: { type?: 'weak' | 'strong' }) {
  return <div className={`Mur-FlexCol position-absolute inset-none ShadePreset-${type}`} />;
}
