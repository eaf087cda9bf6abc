export function ProfileMessages() {
  return null;
}
