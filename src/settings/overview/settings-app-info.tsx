/*
 * Draws a round badge with the logo and the client version. The version comes from the client info
 * store and is read by a small component of its own, so the badge itself deals only with layout.
 */
import { $ClientInfoStore } from '#connection/service-ids.ts';
import { useService } from '#core/container/container-context.ts';
import { FlexCol } from '#ui/layout/box.tsx';
import { Spacer } from '#ui/layout/spacer.tsx';
import { Image } from '#ui/media/image.tsx';
import logo from '#ui/pictures/logo-small.svg';
import { Text } from '#ui/text/text.tsx';

/** Shows the product name and the running version, which the support team may ask for. */
export function SettingsAppInfo() {
  // Shrinking is turned off so that a tight flex layout can't squeeze the circle.
  return (
    <FlexCol size={160} flexShrink={0} alignSelf="center" placeItems="center" borderRadius="circle" bg="blue-200">
      <Image src={logo} width={56} height={28} />
      <Spacer size="large" />
      <ClientVersion />
    </FlexCol>
  );
}

function ClientVersion() {
  const { major, minor, patch, gitRevision } = useService($ClientInfoStore).clientVersion;
  // The revision is cut to its first eight characters: 0123456789ab appears as (01234567). A
  // shorter one is shown whole.
  return (
    <>
      <Text type="body2" color="blue-600" bold textAlign="center">
        Version: {major}.{minor}.{patch}
      </Text>
      <Text type="body2" color="blue-600" textAlign="center">
        ({gitRevision.slice(0, 8)})
      </Text>
    </>
  );
}
