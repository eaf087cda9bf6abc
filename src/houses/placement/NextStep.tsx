import { SubmitView } from '#/shared/common/StripButton';
import { palette } from '#/shared/style/palette';

/** The button at a page's foot that leads on. */
export const NextStep = ({ onPress, children }: { onPress: () => void; children: string }) => (
  <SubmitView onPress={onPress} backgroundColor={palette.lagoon} borderColor="#005B64">
    {children}
  </SubmitView>
);
