import { type ReactNode, useState } from 'react';
import { Notice } from '#/shared/common/Notice';

/** Tells the user which of the chosen files cannot be opened, if their names are known: `const [notice, refuse] = useRefusedFiles()`. */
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
