import { Picture } from './Picture';

interface Props {
  /** Address of the person's picture; a drawn face stands in for a missing one. */
  picture: string | null | undefined;
  size?: number;
  /** Whose picture it is, where no name stands beside it. */
  name?: string;
}

/** Somebody's picture, round. */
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
