import { Text } from '#ui/text/text.tsx';

/** Says that there is more to have, and during a happy hour that it costs less. */
export function BuySign({ isHappyHour }: { isHappyHour: boolean }) {
  const plus = (
    <Text type="body2" state="white" bold>
      +
    </Text>
  );
  if (!isHappyHour) return <span className="MurvelPlus">{plus}</span>;
  return (
    <span className="MurvelPlus turns" style={{ background: 'var(--happy-hour)' }}>
      {plus}
      <Text type="tiny" state="white" bold>
        %
      </Text>
    </span>
  );
}
