import { Text } from '#ui/text/text.tsx';

/** A plus sign that offers more Murvel. During a happy hour it alternates with a percent sign. */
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
