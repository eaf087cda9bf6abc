import { Dialog, Paragraph } from '#/shared/common/Dialog';
import { Picture } from '#/shared/common/Picture';
import { forbiddenContent } from '../parts/forbiddenContent';

/** Lists the content that entries must not show. */
export const HelpDialog = ({ onClose }: { onClose: () => void }) => (
  <Dialog
    title="These things aren't allowed"
    onClose={onClose}
    actions={[
      { label: 'HIDE', onPress: onClose, quiet: true },
      { label: 'GOT IT!', onPress: onClose },
    ]}
  >
    <Picture source={require('#/images/village/ic_warning.png')} width={48} height={48} />
    {forbiddenContent.map((line) => (
      <Paragraph key={line}>{line}</Paragraph>
    ))}
  </Dialog>
);
