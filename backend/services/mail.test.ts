import { sendPush } from '../company/pushes';
import { DataSets } from '../data/dataSets';
import { mailPage } from './mail';

test('push notifications to the whole company don’t push those of a demo persona off the page', () => {
  const sets = new DataSets([], {}, () => 'http://cloud.test');
  const cloud = sets.cloudOf('demo');
  sendPush(cloud, { email: 'employee@demo.test' }, 'Only for Emma', {});
  for (let index = 1; index <= 21; index++) {
    sendPush(cloud, { email: 'manager@demo.test' }, `Manager ${index}.`, {});
    sendPush(cloud, { email: `colleague-${index}@demo.test` }, `Colleague ${index}.`, {});
  }
  const page = mailPage(sets.get('demo'), cloud);
  for (const text of ['Only for Emma', 'Manager 2.', 'Colleague 2.']) expect(page).toContain(text);
  for (const text of ['Manager 1.', 'Colleague 1.']) expect(page).not.toContain(text);
});
