import { expect } from '@playwright/test';
import { visit } from '../../scripts/phone/visit';
import { propsOf } from '../scenes';
import { company } from '../support';
import { test } from './support';

test.use({ size: 'small' });

for (const [scene, field] of [
  ['topicView', 'Comment here...'],
  ['pollCreate', 'Option 2'],
  ['powerupleader', 'helping with...'],
] as const)
  test(`"${field}" stays above the keyboard`, async ({ phone }) => {
    await visit(phone, scene, await propsOf(scene, company()));
    await phone.type(field, 'Tea');
    await phone.rest();
    expect(phone.isUnderKeyboard()).toBe(false);
  });
