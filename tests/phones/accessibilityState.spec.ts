import { expect } from '@playwright/test';
import { visit } from '../../scripts/phone/visit';
import { company } from '../support';
import { test } from './support';

test('the like button announces its state to screen readers', async ({ phone }) => {
  const data = await company().documentOf('townhall', { title: 'What should we stop doing?' });
  await visit(phone, 'topicView', { data });
  const like = { role: 'button', name: 'Like' };
  await phone.waitFor(like);
  const state = () => phone.find(like)?.props.accessibilityState;
  const { selected } = state() as { selected: boolean };
  await phone.tap(like);
  await expect.poll(state).toMatchObject({ selected: !selected });
});

test('a dialog is announced by its name', async ({ phone }) => {
  const data = await company().documentOf('townhall', { type: 'checklist', delete: false, comment_disable: false });
  await visit(phone, 'checklistview', { data });
  const names = () => phone.findAll(({ props }) => props.accessible === true && props.accessibilityLabel === 'Summary');
  expect(names()).toHaveLength(0);
  await phone.tap('Summary');
  await expect.poll(names).toHaveLength(1);
});
