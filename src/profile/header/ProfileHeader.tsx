interface Props {
  title: string;
  /** The scene was opened from outside: back leads to the home scene. */
  notification?: boolean;
}

/** Who the user is and what they own, as high as its host (src/profile/mine/Header.tsx) makes it. */
export function ProfileHeader(_: Props) {
  return null;
}
