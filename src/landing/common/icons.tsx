import type { ComponentChildren } from 'preact';
import './icons.css';

/** The icons of the landing site: 24 px squares in the colour of the surrounding text. */
export function Icon({ children }: { children: ComponentChildren }) {
  return (
    <svg class="icon" viewBox="0 0 24 24" aria-hidden="true">
      {children}
    </svg>
  );
}

export const PersonIcon = () => (
  <Icon>
    <circle cx="12" cy="8" r="4" />
    <path d="M4.5 20c.6-4 3.5-6 7.5-6s6.9 2 7.5 6" />
  </Icon>
);

export const LockIcon = () => (
  <Icon>
    <rect x="5" y="10.5" width="14" height="10" rx="3" />
    <path d="M8 10.5V8a4 4 0 0 1 8 0v2.5M12 14.5v2" />
  </Icon>
);

export const EyeIcon = () => (
  <Icon>
    <path d="M2.5 12C4.5 8 8 5.8 12 5.8s7.5 2.2 9.5 6.2c-2 4-5.5 6.2-9.5 6.2S4.5 16 2.5 12Z" />
    <circle cx="12" cy="12" r="3" />
  </Icon>
);

export const CrossedOutEyeIcon = () => (
  <Icon>
    <path d="M6.5 7.4C4.8 8.5 3.4 10.1 2.5 12c2 4 5.5 6.2 9.5 6.2 1.7 0 3.3-.4 4.7-1.1M10 6c.6-.1 1.3-.2 2-.2 4 0 7.5 2.2 9.5 6.2-.6 1.2-1.4 2.2-2.3 3.1M4 4l16 16" />
  </Icon>
);

export const ErrorIcon = () => (
  <svg class="icon filled" viewBox="0 0 24 24" aria-hidden="true">
    <path d="M12 2a10 10 0 1 0 0 20 10 10 0 0 0 0-20Zm-1.2 5h2.4l-.3 6.5h-1.8L10.8 7Zm1.2 10.6a1.3 1.3 0 1 1 0-2.6 1.3 1.3 0 0 1 0 2.6Z" />
  </svg>
);
