import { TouchableOpacity, type TouchableOpacityProps } from 'react-native';

interface Props extends TouchableOpacityProps {
  role?: 'button' | 'tab' | 'radio' | 'none';
  /** What a press does, where no text inside says it. */
  label?: string;
  /** Lets a small sign be hit more easily: the points added around what is drawn. */
  reach?: number;
}

/** Everything that can be pressed: dims under the finger. */
export function Touch({ label, reach = 0, role = 'button', style, ...rest }: Props) {
  return (
    <TouchableOpacity
      role={role}
      // Phones read only this one here.
      accessibilityRole={role}
      aria-label={label}
      {...rest}
      style={[reach > 0 && { padding: reach, margin: -reach }, style]}
    />
  );
}
