import './spinner.css';

/** Turns while an action runs. The size is in px, or a percentage of the container. */
export function Spinner({ size }: { size: number | `${number}%` }) {
  return (
    <svg className="Mur-Spinner" height={size} viewBox="0 0 66 66" aria-hidden>
      <circle cx="33" cy="33" r="30" />
    </svg>
  );
}
