import type { Phrase } from '../record';

/** The questions that decide the user's house. */
export const housePlacement: Phrase[] = [
  [
    'At work, I get the most satisfaction from',
    'Di tempat kerja, saya paling puas apabila',
    'No trabalho, o que mais me satisfaz é',
  ],
  ['Getting to know my coworkers', 'Mengenali rakan sekerja', 'Conhecer melhor meus colegas'],
  ['Learning something new', 'Mempelajari sesuatu yang baharu', 'Aprender algo novo'],
  ['Doing and achieving results', 'Bertindak dan mencapai hasil', 'Fazer acontecer e alcançar resultados'],
  [
    'select the option that describes you best',
    'pilih jawapan yang paling menggambarkan diri anda',
    'escolha a opção que mais combina com você',
  ],
  ['BACK', 'KEMBALI', 'VOLTAR'],
  [
    'When I start a new project at work, the FIRST thing I do is',
    'Apabila memulakan projek baharu di tempat kerja, perkara PERTAMA yang saya lakukan ialah',
    'Quando começo um novo projeto no trabalho, a PRIMEIRA coisa que faço é',
  ],
  [
    'Schedule a meeting to meet the team',
    'Menjadualkan mesyuarat untuk bertemu pasukan',
    'Marcar uma reunião para conhecer a equipe',
  ],
  ['Gather, review, and analyze data', 'Mengumpul, menyemak dan menganalisis data', 'Reunir, revisar e analisar dados'],
  [
    'Create a work plan and timeline',
    'Menyediakan pelan kerja dan garis masa',
    'Montar um plano de trabalho e um cronograma',
  ],
  [
    'During a meeting, it is MOST important that we',
    'Semasa mesyuarat, yang PALING penting ialah kita',
    'Em uma reunião, o MAIS importante é',
  ],
  ['Get everyone on the same page', 'Memastikan semua orang sefaham', 'Deixar todo mundo alinhado'],
  ['Keep on track with an agenda', 'Mengikut agenda yang ditetapkan', 'Seguir a pauta'],
  ['Reach a conclusion', 'Mencapai kata putus', 'Chegar a uma conclusão'],
  [
    'My preferred communication style is',
    'Gaya komunikasi pilihan saya ialah',
    'Meu estilo de comunicação preferido é',
  ],
  ['Conversational and friendly', 'Santai dan mesra', 'Descontraído e amigável'],
  ['Detailed and structured', 'Terperinci dan tersusun', 'Detalhado e estruturado'],
  ['Short and to the point', 'Ringkas dan padat', 'Curto e direto ao ponto'],
  [
    'At work, I pride myself most at being',
    'Di tempat kerja, saya paling berbangga kerana saya',
    'No trabalho, tenho mais orgulho de ser uma pessoa',
  ],
  ['Friendly and easy to work with', 'Mesra dan mudah diajak bekerjasama', 'Simpática e fácil de lidar'],
  ['Analytical and thorough', 'Analitikal dan teliti', 'Analítica e cuidadosa'],
  ['Focused and quick in making decisions', 'Fokus dan pantas membuat keputusan', 'Focada e rápida nas decisões'],
  [
    'I am comfortable in an analytical and research-oriented role',
    'Saya selesa dengan peranan yang melibatkan analisis dan penyelidikan',
    'Eu me sinto à vontade em uma função analítica e voltada à pesquisa',
  ],
  ['Always', 'Sentiasa', 'Sempre'],
  ['Sometimes', 'Kadangkala', 'Às vezes'],
  ['Rarely', 'Jarang', 'Raramente'],
  [
    'I am comfortable in a relationship building and people-facing role',
    'Saya selesa dengan peranan yang membina hubungan dan banyak berurusan dengan orang',
    'Eu me sinto à vontade em uma função de relacionamento e contato com pessoas',
  ],
  [
    'I am comfortable in a role with lots of tasks and strict deadlines',
    'Saya selesa dengan peranan yang banyak tugasan dan tarikh akhir yang ketat',
    'Eu me sinto à vontade em uma função com muitas tarefas e prazos apertados',
  ],
  [
    'What role do you usually play in a team?',
    'Apakah peranan yang biasa anda mainkan dalam pasukan?',
    'Que papel você costuma ter em uma equipe?',
  ],
  ['The mediator', 'Si pendamai', 'Quem concilia'],
  ['The perfectionist', 'Si teliti', 'Quem busca a perfeição'],
  ['The taskmaster', 'Si penggerak kerja', 'Quem faz as tarefas andarem'],
  [
    'And finally, to analyze your cosmic power',
    'Akhir sekali, untuk menganalisis kuasa kosmik anda',
    'E, por fim, para analisar o seu poder cósmico',
  ],
  ['When is your birthday?', 'Bilakah hari lahir anda?', 'Quando é o seu aniversário?'],
  ['DONE', 'SELESAI', 'PRONTO'],
];
