import type { Cloud } from '../feature';
import { TestCompany } from '../testCompany';

let company: TestCompany;
let cloud: Cloud;
beforeEach(async () => {
  company = await TestCompany.open();
  cloud = company.cloud;
});

describe('sign-in by code', () => {
  test('the mailed code is stored for the app, and deleted after 15 minutes', async () => {
    const key = cloud.push('login', { email: 'employee@demo.test', firstname: 'Emma' });
    await company.settled();

    const { code4digit, email } = cloud.get(`login_send_email/${key}`) ?? {};
    expect(code4digit).toMatch(/^\d{4}$/);
    expect(email).toBe('employee@demo.test');
    expect(company.mails).toHaveLength(1);
    expect(company.mails[0]).toMatchObject({ to: 'employee@demo.test', text: expect.stringContaining(code4digit) });

    await company.moveTo('2026-03-04T05:14:00Z');
    expect(cloud.get(`login_send_email/${key}`)).not.toBeNull();
    await company.moveTo('2026-03-04T05:16:00Z');
    expect(cloud.get(`login_send_email/${key}`)).toBeNull();
    expect(cloud.get(`login/${key}`)).toBeNull();
  });

  test.each([
    ['thai@demo.test', 'สวัสดีคุณ Ploy'],
    ['aiman.zulkarnain@demo.test', 'Helo Aiman'],
    ['priscila.quintela@demo.test', 'Olá, Priscila!'],
  ])('writes to %s in their language', async (email, greeting) => {
    cloud.push('login', { email });
    await company.settled();
    expect(company.mails[0]?.text).toContain(greeting);
  });

  test.each(['stranger@demo.test', 'employee@demo.test/boss', undefined])('no code for %s', async (email) => {
    const key = cloud.push('login', { email, firstname: 'Nobody' });
    await company.settled();
    expect(company.mails).toEqual([]);
    expect(cloud.get(`login_send_email/${key}`)).toBeNull();
  });

  test('updates the user record, because the app signs out users with one older than 30 days', async () => {
    await company.moveTo('2026-05-01T00:00:00Z');
    cloud.push('login', { email: 'thai@demo.test' });
    await company.settled();
    expect(cloud.get('users/thai@demo||test/updated')).toBe('2026-05-01 07:00:00');
  });
});

describe('single sign-on', () => {
  const page = (id: string, link = `http://localhost:8080/loginsso/${id}`) =>
    `sso/saml/harbour-works?id=${id}&linkingUri=${link}&type=saml-authenticate`;

  test('returns the company’s sign-on settings, and nothing for unknown addresses', async () => {
    expect(await company.call('GET', 'getLoginData?email=sso@demo||test')).toEqual({
      json: {
        user: true,
        company: {
          name: 'Harbour Works',
          sso_configuration: { enabled: true, options: [{ selected: true, spEntityId: 'harbour-works' }] },
        },
      },
    });
    expect(await company.call('GET', 'getLoginData?email=employee@demo||test')).toMatchObject({
      json: { user: true, company: { sso_configuration: { enabled: false } } },
    });
    expect(await company.call('GET', 'getLoginData?email=stranger@demo||test')).toEqual({ json: {} });
  });

  test('verifies a request only for its own address and company', async () => {
    const own = cloud.push('loginsso', { email: 'sso@demo.test', company_name: 'Harbour Works' });
    const other = cloud.push('loginsso', { email: 'employee@demo.test', company_name: 'Harbour Works' });

    expect(await company.call('POST', page(own), { email: 'miriam.castleton@demo.test' })).toMatchObject({
      status: 403,
    });
    expect(await company.call('POST', page(other), { email: 'employee@demo.test' })).toMatchObject({ status: 403 });
    expect(
      await company.call('POST', page(own, `javascript:alert(1)//loginsso/${own}`), { email: 'sso@demo.test' }),
    ).toMatchObject({ status: 404 });
    expect(cloud.get(`loginsso/${own}/verified`)).toBeNull();

    expect(await company.call('POST', page(own), { email: ' SSO@demo.test' })).toEqual({
      redirect: `http://localhost:8080/loginsso/${own}`,
    });
    await company.settled();
    expect(cloud.get(`loginsso/${own}/verified`)).toBe('sso@demo.test');
    expect(cloud.get(`loginsso/${other}/verified`)).toBeNull();
  });

  test('confirms the address of the request, though the user’s record has capitals', async () => {
    cloud.set('users/sso@demo||test/email', 'SSO@Demo.test');
    const id = cloud.push('loginsso', { email: 'sso@demo.test', company_name: 'Harbour Works' });
    await company.call('POST', page(id), { email: 'sso@demo.test' });
    await company.settled();
    expect(cloud.get(`loginsso/${id}/verified`)).toBe('sso@demo.test');
  });

  test('deletes a request after ten minutes', async () => {
    const minute = company.moveTo('2026-03-04T05:01:00Z');
    const id = cloud.push('loginsso', { email: 'sso@demo.test' });
    await minute;
    expect(cloud.get(`loginsso/${id}/email`)).toBe('sso@demo.test');
    await company.moveTo('2026-03-04T05:12:00Z');
    expect(cloud.get(`loginsso/${id}`)).toBeNull();
  });

  test('deletes a verification that a client has written', async () => {
    const id = cloud.push('loginsso', { email: 'sso@demo.test', verified: 'sso@demo.test' });
    await company.settled();
    expect(cloud.get(`loginsso/${id}/verified`)).toBeNull();
  });
});
