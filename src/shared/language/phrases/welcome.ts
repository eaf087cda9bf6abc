import type { Phrase } from '../record';

/** The welcome pages of a new user, and the thanks after a check-in. */
export const welcome: Phrase[] = [
  ['Welcome,', 'Selamat datang,', 'Boas-vindas,'],
  [
    'Each day, we ask questions that help you reflect and share feedback.',
    'Setiap hari, kami mengajukan soalan yang membantu anda merenung kembali dan berkongsi maklum balas.',
    'Todos os dias, fazemos perguntas que ajudam você a refletir e a compartilhar feedback.',
  ],
  ['Quick, easy, and powerful.', 'Pantas, mudah dan berkesan.', 'Rápido, fácil e poderoso.'],
  ['And that’s how it works', 'Begitulah caranya', 'E é assim que funciona'],
  [
    'Wasn’t that easy? You’re building a better understanding between you and your manager.',
    'Mudah, bukan? Anda sedang membina persefahaman yang lebih baik dengan pengurus anda.',
    'Foi fácil, não foi? Assim, você e seu gestor se entendem cada vez melhor.',
  ],
  ['While earning coins and rewards.', 'Sambil mengumpul syiling dan ganjaran.', 'E ainda ganha moedas e recompensas.'],
  ['Feedback is a conversation', 'Maklum balas ialah perbualan', 'Feedback é uma conversa'],
  [
    'Your open-ended feedback will show up in your manager’s inbox.',
    'Maklum balas yang anda tulis akan muncul dalam peti masuk pengurus anda.',
    'O feedback que você escreve aparece na caixa de entrada do seu gestor.',
  ],
  [
    'Every conversation is an opportunity to build understanding and trust.',
    'Setiap perbualan ialah peluang untuk membina persefahaman dan kepercayaan.',
    'Toda conversa é uma oportunidade de criar entendimento e confiança.',
  ],
  ['Benefit from insights', 'Manfaatkan pandangan yang terkumpul', 'Aproveite os insights'],
  [
    'We get information to the right person at the right time.',
    'Kami menyampaikan maklumat kepada orang yang tepat pada masa yang tepat.',
    'Levamos a informação à pessoa certa, na hora certa.',
  ],
  [
    'Your responses help drive real-time improvement.',
    'Jawapan anda membantu kita menambah baik dengan segera.',
    'Suas respostas ajudam a melhorar as coisas em tempo real.',
  ],
  ['When did you start', 'Bilakah anda mula', 'Quando você começou'],
  ['working here?', 'bekerja di sini?', 'a trabalhar aqui?'],
  ['You’ve been working here for', 'Anda sudah bekerja di sini selama', 'Você trabalha aqui há'],
  ['days. Wow!', 'hari. Hebat!', 'dias. Uau!'],
  ['SUBMIT', 'HANTAR', 'ENVIAR'],
  ['GOT IT!', 'FAHAM!', 'ENTENDI!'],
  ['CANCEL', 'BATAL', 'CANCELAR'],
  ['A best guess works too!', 'Anggaran terbaik anda pun boleh!', 'Uma data aproximada também serve!'],
  [
    'If you do not remember the exact date, just specify the month and the year.',
    'Jika anda tidak ingat tarikh yang tepat, nyatakan bulan dan tahun sahaja.',
    'Se não lembrar a data exata, informe apenas o mês e o ano.',
  ],
  ['Month/Year Required', 'Bulan/Tahun Diperlukan', 'Mês/Ano Obrigatório'],
  ['Thank you for sharing!', 'Terima kasih kerana berkongsi!', 'Agradecemos por compartilhar!'],
  [
    'These daily check-ins take just 1 minute a day.',
    'Check-in harian ini hanya mengambil masa 1 minit sehari.',
    'Estes check-ins diários levam só 1 minuto por dia.',
  ],
  [
    'Small improvements made together are powerful, let’s keep going.',
    'Penambahbaikan kecil yang dibuat bersama-sama besar kesannya. Mari kita teruskan!',
    'Pequenas melhorias, feitas em conjunto, têm muita força. Vamos em frente!',
  ],
];
