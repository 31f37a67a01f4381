import { Text } from '#ui/text/text.tsx';
import './premium.css';

/** The brand label of the premium membership, for use within a text. */
export function MurvelsPlusLabel() {
  return (
    <span className="MurvelsPlusPill content-is-dark">
      <Text type="tiny" bold textAlign="center">
        MURVELS PLUS
      </Text>
    </span>
  );
}
