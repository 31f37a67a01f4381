import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { $I18n } from '#core/service-ids.ts';
import { Box } from '#ui/layout/box.tsx';
import { getPressableProps } from '#ui/layout/press.ts';
import { UserImage } from '../user-image/user-image.tsx';
import { navigationTexts } from './navigation-texts.ts';

interface OwnPictureProps {
  userId: string | undefined;
  /** Length of the sides, in px. */
  type: number;
  onPress: () => void;
}

/** The member's own picture, which opens their profile. */
export const OwnPicture = createInjectedComponent(
  { name: 'OwnPicture', inject: { i18n: $I18n }, props: declareProps<OwnPictureProps>() },
  function OwnPicture({ i18n, userId, type, onPress }) {
    return (
      <Box
        {...getPressableProps({ pointerCallback: onPress })}
        ariaLabel={i18n.format(navigationTexts.ownProfile)}
        borderRadius="minor"
        flexShrink={0}
      >
        <UserImage key={userId} userId={userId} type={type} />
      </Box>
    );
  },
);
