import type { MouseArea as Browser } from './MouseArea';

export const MouseArea: typeof Browser = ({ children }) => <>{children}</>;
