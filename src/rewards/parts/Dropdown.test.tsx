import { fireEvent, render, screen } from '@testing-library/react-native';
import { Overlay } from '#/shared/common/Dialog';
import { Dropdown } from './Dropdown';

jest.mock('#/app/router', () => ({ isSceneFocused: () => true, onNavigation: () => () => {} }));

test('the escape gesture of VoiceOver closes an open list before the sheet around it', () => {
  const setOpen = jest.fn();
  const onClose = jest.fn();
  const sheet = (isOpen: boolean) => (
    <Overlay label="Order" onClose={onClose}>
      <Dropdown
        placeholder="Size"
        value={undefined}
        options={['M']}
        isOpen={isOpen}
        setOpen={setOpen}
        onChoose={jest.fn()}
      />
    </Overlay>
  );
  const escape = () => fireEvent(screen.getByText('Size'), 'accessibilityEscape');
  render(sheet(false));
  screen.rerender(sheet(true));
  escape();
  expect(setOpen).toHaveBeenCalledWith(false);
  expect(onClose).not.toHaveBeenCalled();
  screen.rerender(sheet(false));
  escape();
  expect(onClose).toHaveBeenCalledTimes(1);
});
