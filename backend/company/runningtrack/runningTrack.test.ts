import { TestCompany } from '../testCompany';

test('standings are added up from the days, and a repeated request changes nothing', async () => {
  const company = await TestCompany.open();
  const { cloud } = company;
  const run = (email: string, date: string, distance: number) =>
    cloud.put(`running_track_day/${email}-${date}`, { email, company: 'demo', date, distance });
  run('employee@demo.test', '2026-03-04', 1500);
  run('employee@demo.test', '2026-03-01', 4000);
  run('employee@demo.test', '2026-02-28', 800);
  run('thai@demo.test', '2026-03-03', 5000);

  const seeded = cloud.get('running_track/demo');
  const body = { email: 'employee@demo.test', company: 'demo', dates: ['2026-02-28'] };
  expect(await company.call('POST', 'update_dist', body)).toMatchObject({ status: 403 });
  expect(cloud.get('running_track/demo')).toEqual(seeded);

  const state = () => [
    cloud.get('running_track/demo'),
    cloud.documents('running_track_month'),
    cloud.documents('running_track_month_house'),
  ];
  await company.call('POST', 'update_dist', body, { access_key: 'demo' });
  const first = state();
  await company.call('POST', 'update_dist', body, { access_key: 'demo' });
  expect(state()).toEqual(first);

  const { daily, weekly, monthly } = cloud.get('running_track/demo') ?? {};
  // Others have walked to work before.
  const places = (list: { email: string; distance: number }[]) =>
    list.filter(({ email }) => /^(employee|thai)@/.test(email)).map(({ email, distance }) => [email, distance]);
  expect(places(daily)).toEqual([['employee@demo.test', 1500]]);
  expect(places(weekly)).toEqual([
    ['thai@demo.test', 5000],
    ['employee@demo.test', 1500],
  ]);
  expect(places(monthly)).toEqual([
    ['employee@demo.test', 5500],
    ['thai@demo.test', 5000],
  ]);
  expect(cloud.document('running_track_month/employee@demo.test-2026-02')).toMatchObject({ distance: 800, no: 1 });
});

test('the three who ran furthest in a month are told on the first day of the next, once', async () => {
  const company = await TestCompany.open();
  const told = () =>
    company.cloud
      .documents('here_point_users', { type: 'running' })
      .filter(({ data }) => data.date.startsWith('2026-04-01'))
      .map(({ data }) => data.point)
      .sort((one, other) => one - other);
  await company.moveTo('2026-03-31T12:00:00Z');
  expect(told()).toEqual([]);
  await company.moveTo('2026-04-01T02:00:00Z');
  await company.moveTo('2026-04-01T09:00:00Z');
  expect(told()).toEqual([1, 2, 3]);
});
