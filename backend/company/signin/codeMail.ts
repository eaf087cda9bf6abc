import type { Fields } from '../feature';

interface Mail {
  subject: string;
  text: string;
}

type Write = (name: string, code: string, minutes: number) => Mail;

const mails: { en: Write; [language: string]: Write | undefined } = {
  en: (name, code, minutes) => ({
    subject: `${code} is your Brevola code`,
    text: `Hello${name && ` ${name}`},\n\nYour sign-in code is ${code}.\nIt is valid for ${minutes} minutes. If you didn’t request it, you can ignore this email.`,
  }),
  th: (name, code, minutes) => ({
    subject: `${code} คือรหัส Brevola ของคุณ`,
    text: `สวัสดี${name && `คุณ ${name}`}\n\nรหัสเข้าสู่ระบบของคุณคือ ${code}\nรหัสนี้ใช้ได้ภายใน ${minutes} นาที หากคุณไม่ได้เป็นผู้ขอรหัส ไม่ต้องดำเนินการใดๆ`,
  }),
  ms: (name, code, minutes) => ({
    subject: `${code} ialah kod Brevola anda`,
    text: `Helo${name && ` ${name}`},\n\nKod log masuk anda ialah ${code}.\nKod ini sah selama ${minutes} minit. Jika anda tidak memintanya, abaikan sahaja e-mel ini.`,
  }),
  'pt-br': (name, code, minutes) => ({
    subject: `${code} é o seu código Brevola`,
    text: `Olá${name && `, ${name}`}!\n\nSeu código de acesso é ${code}.\nEle vale por ${minutes} minutos. Se você não pediu este código, é só ignorar este e-mail.`,
  }),
};

/** Returns the mail with a sign-in code, in the user's language. */
export function codeMail({ firstname = '', language }: Fields, code: string, minutes: number): Mail {
  const write = mails[language] ?? mails.en;
  return write(firstname, code, minutes);
}
