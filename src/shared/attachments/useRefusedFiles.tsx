import { type ReactNode, useState } from 'react';
import { Notice } from '#/shared/common/Notice';

/**
 * Shows which of the picked files can't be opened: `const [notice, refuse] = useRefusedFiles()`. `refuse` takes their
 * names, if they are known.
 */
export function useRefusedFiles(onClose?: () => void): [notice: ReactNode, refuse: (names: readonly string[]) => void] {
  const [names, refuse] = useState<readonly string[]>();
  const close = () => {
    refuse(undefined);
    onClose?.();
  };
  const notice = names && (
    <Notice title="Alert" onClose={close}>
      {`${names.join(', ') || 'This file'} cannot be opened. Please choose another file.`}
    </Notice>
  );
  return [notice, refuse];
}
