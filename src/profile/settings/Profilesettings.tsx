export function Profilesettings() {
  return null;
}
