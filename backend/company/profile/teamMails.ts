import type { MailText } from '../mailUser';
import type { Language } from '../roster';

interface TeamTexts {
  /** A change of manager as a sentence. `to` and `from` are empty without a manager. */
  change: (name: string, to: string, from: string) => string;
  changed: (change: string) => MailText;
  /** `change` is empty if the request was not possible. */
  declined: (change: string) => MailText;
  invited: (firstname: string, name: string) => MailText;
}

/** Mails about changes in a team. */
export const teamMails: Record<Language, TeamTexts> = {
  en: {
    change: (name, to, from) =>
      to ? `${name} reports to ${to}${from && ` instead of ${from}`}.` : `${name} has no direct manager.`,
    changed: (change) => ['A change in your team', `From now on:\n\n${change}`],
    declined: (change) => [
      'Your request was declined',
      `${change && `You asked for this change:\n\n${change}\n\n`}Your request was declined, so everything stays as it is.`,
    ],
    invited: (firstname, name) => [
      `${firstname} would like you on the team`,
      `${name} has added you to the team in Brevola. Open the app and sign in with this address.`,
    ],
  },
  th: {
    change: (name, to, from) => (to ? `${to} เป็นหัวหน้าของ ${name}${from && ` แทน ${from}`}` : `${name} ไม่มีหัวหน้า`),
    changed: (change) => ['มีการเปลี่ยนแปลงในทีมของคุณ', `ตั้งแต่ตอนนี้เป็นต้นไป:\n\n${change}`],
    declined: (change) => [
      'คำขอของคุณไม่ได้รับการอนุมัติ',
      `${change && `คุณขอให้เปลี่ยนเป็น:\n\n${change}\n\n`}คำขอของคุณไม่ได้รับการอนุมัติ ทุกอย่างจึงเป็นเหมือนเดิม`,
    ],
    invited: (firstname, name) => [
      `${firstname} ชวนคุณเข้าทีม`,
      `${name} เพิ่มคุณเข้าทีมใน Brevola แล้ว เปิดแอปและเข้าสู่ระบบด้วยอีเมลนี้ได้เลย`,
    ],
  },
  ms: {
    change: (name, to, from) =>
      to ? `${name} melapor kepada ${to}${from && `, bukan lagi ${from}`}.` : `${name} tidak mempunyai pengurus.`,
    changed: (change) => ['Perubahan dalam pasukan anda', `Mulai sekarang:\n\n${change}`],
    declined: (change) => [
      'Permintaan anda ditolak',
      `${change && `Anda meminta perubahan ini:\n\n${change}\n\n`}Permintaan anda ditolak, jadi semuanya kekal seperti sedia ada.`,
    ],
    invited: (firstname, name) => [
      `${firstname} menjemput anda menyertai pasukan`,
      `${name} telah menambah anda ke dalam pasukan di Brevola. Buka aplikasi dan log masuk dengan alamat e-mel ini.`,
    ],
  },
  'pt-br': {
    change: (name, to, from) =>
      to ? `${name} responde a ${to}${from && ` em vez de ${from}`}.` : `${name} está sem gestor.`,
    changed: (change) => ['Uma mudança na sua equipe', `A partir de agora:\n\n${change}`],
    declined: (change) => [
      'Sua solicitação foi recusada',
      `${change && `Você pediu esta mudança:\n\n${change}\n\n`}Sua solicitação foi recusada, e tudo continua como está.`,
    ],
    invited: (firstname, name) => [
      `${firstname} quer você na equipe`,
      `${name} adicionou você à equipe no Brevola. Abra o aplicativo e entre com este e-mail.`,
    ],
  },
};
