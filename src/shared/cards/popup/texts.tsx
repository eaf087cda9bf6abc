import { Text } from '#/shared/common/Text';
import { initialOf } from '#/shared/language';
import { palette } from '#/shared/style/palette';

export const Heading = ({ children }: { children: string }) => (
  <Text font="bold" size={13} color={palette.slate} role="heading">
    {children}
  </Text>
);

export const Name = ({ of: { firstname, lastname } }: { of: { firstname: string; lastname?: string } }) => (
  <Text font="bold">{`${firstname} ${initialOf(lastname)}`.trim()}</Text>
);
