import { Text } from '#ui/text/text.tsx';

/** Lead on. */
export const TipArrows = () => (
  <Text type="body2" state="highlighted">
    ❯❯
  </Text>
);
