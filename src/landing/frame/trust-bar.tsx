/*
 * Renders a fixed list of claims, each as an icon followed by bold text.
 */
import { Icon } from '../common/icons.tsx';
import { Text } from '../common/text.tsx';

/**
 * The text is also the list key, so no two entries may share it. An icon is the data of one single
 * path: separate strokes are joined in the same string, each starting with its own M.
 */
const claims = [
  {
    text: 'Größte Chat-Community Deutschlands',
    icon: 'M4 12a7 7 0 0 1 7-7h2a7 7 0 0 1 0 14H6l-2 2v-9Z M9 11v.5M15 11v.5M9 14.5c1.7 1.6 4.3 1.6 6 0',
  },
  {
    text: 'Klimaneutrales Unternehmen',
    icon: 'M5 19c0-9 5-14 15-14 0 10-5 14-12 14M5 21c.5-5 3.5-8.5 8-10',
  },
  {
    text: 'BKA-Kooperation für mehr Sicherheit',
    icon: 'M12 3c2.5 1.7 5 2.4 8 2.5V11c0 5-3 8.5-8 10-5-1.5-8-5-8-10V5.5C7 5.4 9.5 4.7 12 3ZM8.5 12l2.5 2.5 4.5-5',
  },
];

/** The reasons to trust the community. */
export function TrustBar() {
  return (
    <ul class="trust-bar dark-content">
      {claims.map(({ text, icon }) => (
        <li key={text}>
          <Icon>
            <path d={icon} />
          </Icon>
          <Text bold>{text}</Text>
        </li>
      ))}
    </ul>
  );
}
