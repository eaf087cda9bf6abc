import { escapeHtml } from '../../html';

interface SignOn {
  company?: string;
  email?: string;
  problem?: 'expired' | 'unknown';
}

const problems = {
  expired: 'This sign-on has expired. Go back to the app and press Login again.',
  unknown: 'This is not the address that asked to sign in. Check it and try again.',
};

function form(email: string, problem: string): string {
  return `<form method="post">
    <label for="email">Work e-mail</label>
    <input id="email" name="email" type="email" required autofocus autocomplete="username"
      placeholder="name@company.com" value="${escapeHtml(email)}">
    ${problem}
    <button>Sign on</button>
  </form>
  <p class="note">In this demo the page stands in for your company's own identity provider: the address is enough.</p>`;
}

/** The sign-on page of a company's identity provider. */
export function signOnPage({ company = 'Sign-on', email = '', problem }: SignOn): string {
  const alert = problem ? `<p role="alert">${problems[problem]}</p>` : '';
  return `<!doctype html>
<html lang="en">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>${escapeHtml(company)} · Sign on</title>
<style>
  * { box-sizing: border-box }
  body { margin: 0; min-height: 100vh; display: grid; place-items: center; padding: 24px; color: #2b2350;
    font: 16px/1.5 Lato, system-ui, sans-serif; background: linear-gradient(160deg, #7b2ff2, #3b5bfd) }
  main { width: 100%; max-width: 360px; padding: 32px 28px; background: #fff; border-radius: 24px;
    box-shadow: 0 18px 50px rgba(24, 10, 80, .35) }
  .sign { width: 56px; height: 56px; display: grid; place-items: center; border-radius: 18px; color: #fff;
    font-size: 26px; font-weight: 900; background: linear-gradient(135deg, #ffb52e, #ff6a3d) }
  h1 { margin: 20px 0 4px; font-size: 26px; line-height: 1.2 }
  h1 + p { margin: 0 0 24px; color: #6d6790 }
  label { display: block; margin-bottom: 6px; font-weight: 700 }
  input { width: 100%; padding: 14px 16px; border: 2px solid #ddd8f3; border-radius: 14px; font: inherit }
  input:focus { outline: none; border-color: #7b2ff2 }
  button { width: 100%; margin-top: 16px; padding: 14px; border: 0; border-bottom: 4px solid #158a5c;
    border-radius: 14px; color: #fff; font: inherit; font-weight: 900; background: #1fb67a; cursor: pointer }
  button:active { transform: translateY(2px); border-bottom-width: 2px }
  [role=alert] { margin: 12px 0 0; color: #c2273d }
  .note { margin: 24px 0 0; font-size: 13px; color: #6d6790 }
</style>
<main>
  <div class="sign" aria-hidden="true">${escapeHtml(company.charAt(0))}</div>
  <h1>${escapeHtml(company)}</h1>
  <p>Sign on to continue to Brevola</p>
  ${problem === 'expired' ? alert : form(email, alert)}
</main>
</html>`;
}
