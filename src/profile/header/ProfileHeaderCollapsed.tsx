interface Props {
  /** The scene was opened from outside: back leads to the home scene. */
  notification?: boolean;
}

/** The header on one line, while a list is scrolled. */
export function ProfileHeaderCollapsed(_: Props) {
  return null;
}
