import type { ReactNode } from 'react';
import { Text } from '#/shared/common/Text';
import { palette } from '#/shared/style/palette';

export const SmallTitle = ({ children }: { children: string }) => (
  <Text font="bold" size={12} color={palette.slate} role="heading" style={{ letterSpacing: 0.4 }}>
    {children}
  </Text>
);

export const DialogText = ({ strong, children }: { strong?: boolean; children: ReactNode }) => (
  <Text
    font={strong ? 'bold' : 'regular'}
    size={14}
    color={strong ? palette.ink : palette.slate}
    style={{ lineHeight: 20 }}
  >
    {children}
  </Text>
);

/** A paragraph with a bold beginning. */
export const LabeledText = ({ lead, children }: { lead: string; children: string }) => (
  <DialogText>
    <Text font="bold" color={palette.ink}>
      {lead}
    </Text>
    {children}
  </DialogText>
);
