import { Image } from '#ui/media/image.tsx';
import menteePicture from '#ui/pictures/profile/mentee.svg';

/** Marks a new member who has a mentor. */
export const MenteeIcon = () => <Image src={menteePicture} size={16} />;
