import { DataSets } from './dataSets';

test('equality filters use the current field values', () => {
  const cloud = new DataSets([], {}, () => 'http://cloud.test').cloudOf('demo');
  const found = (equal: object) => cloud.findDocuments('notes', equal).map(({ id }) => id);
  cloud.setDocument('notes/a', { by: 'emma', state: 'open', number: 1 });
  cloud.setDocument('notes/b', { by: 'emma', state: 'done', number: '1' });
  expect([found({ by: 'emma' }), found({ by: 'emma', state: 'done' }), found({ by: 'ploy' })]).toEqual([
    ['a', 'b'],
    ['b'],
    [],
  ]);
  expect([found({ number: 1 }), found({ number: '1' })]).toEqual([['a'], ['b']]);
  cloud.updateDocument('notes/a', { by: 'ploy' });
  cloud.setDocument('notes/c', { by: 'ploy' });
  cloud.removeDocument('notes/b');
  expect([found({ by: 'emma' }), found({ by: 'ploy' }), found({ by: 'ploy', state: 'open' })]).toEqual([
    [],
    ['a', 'c'],
    ['a'],
  ]);
});
