import { Picture } from './Picture';

interface Props {
  /** URL of the picture. Without one a default face shows. */
  picture: string | null | undefined;
  size?: number;
  /** Name for screen readers, if it doesn't show beside the picture. */
  name?: string;
}

/** A person's round picture. */
export const Avatar = ({ picture, size = 32, name }: Props) => (
  <Picture
    source={picture || require('#/images/profile_default.png')}
    width={size}
    height={size}
    fit="cover"
    label={name}
    style={{ borderRadius: size / 2, backgroundColor: '#EEEEEE' }}
  />
);
