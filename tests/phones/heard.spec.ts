import { expect } from '@playwright/test';
import { visit } from '../../scripts/phone/visit';
import { propsOf } from '../scenes';
import { company } from '../support';
import { test } from './support';

test('whoever cannot see a like hears of it', async ({ phone }) => {
  await visit(phone, 'topicView', await propsOf('topicView', company()));
  const like = { role: 'button', name: 'Like' };
  await phone.until(like);
  const told = () => phone.find(like)?.props.accessibilityState;
  const { selected } = told() as { selected: boolean };
  await phone.tap(like);
  await expect.poll(told).toMatchObject({ selected: !selected });
});
