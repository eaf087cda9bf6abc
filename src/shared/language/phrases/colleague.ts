import type { Phrase } from '../record';

/** A colleague's profile. */
export const colleague: Phrase[] = [
  ['Joined', 'Menyertai ', 'Entrou '],
  ['Well Done', 'Syabas', 'Muito Bem'],
  ['Achieved', 'Tercapai', 'Alcançado'],
  ['Responsive', 'Responsif', 'Responde Rápido'],
  [
    "Awesome work! You're hitting all your marks. Keep it up!",
    'Kerja yang hebat! Anda mencapai semua sasaran. Teruskan!',
    'Ótimo trabalho! Você está atingindo todos os objetivos. Continue assim!',
  ],
  [
    "Just a few more check-ins needed. You've got this!",
    'Beberapa check-in sahaja lagi. Anda boleh!',
    'Faltam só mais alguns check-ins. Você consegue!',
  ],
  [
    "A little more shout-outs to peers, and you're there!",
    'Sedikit lagi pujian untuk rakan sekerja, dan anda akan berjaya!',
    'Mais alguns elogios aos colegas e você chega lá!',
  ],
  [
    'Share your thoughts in a few more feedbacks to level up.',
    'Kongsi pandangan anda dalam beberapa maklum balas lagi untuk naik tahap.',
    'Compartilhe suas ideias em mais alguns feedbacks para subir de nível.',
  ],
  [
    'Quick replies to a few more feedbacks will do the trick!',
    'Balas beberapa maklum balas lagi dengan pantas dan anda berjaya!',
    'Responder rápido a mais alguns feedbacks já resolve!',
  ],
  [
    'Check in daily and give a couple more cheers to level up.',
    'Buat check-in setiap hari dan beri beberapa pujian lagi untuk naik tahap.',
    'Faça check-in todos os dias e dê mais alguns elogios para subir de nível.',
  ],
  [
    'Join daily check-ins and give your feedback to climb higher.',
    'Sertai check-in harian dan beri maklum balas anda untuk naik lebih tinggi.',
    'Participe dos check-ins diários e dê seu feedback para subir mais.',
  ],
  [
    'Get all your check-ins and replies in to boost your rank.',
    'Lengkapkan semua check-in dan balasan anda untuk meningkatkan kedudukan.',
    'Complete todos os seus check-ins e respostas para melhorar sua posição.',
  ],
  [
    'Recognize teammates and share feedback to get to the next level.',
    'Iktiraf rakan sepasukan dan kongsi maklum balas untuk ke tahap seterusnya.',
    'Reconheça seus colegas e compartilhe feedback para chegar ao próximo nível.',
  ],
  [
    'Give kudos to teammates and stay on top of replies to jump up a rank.',
    'Beri pujian kepada rakan sepasukan dan jangan tangguh balasan untuk naik satu kedudukan.',
    'Elogie os colegas e mantenha as respostas em dia para subir uma posição.',
  ],
  [
    'Your insights and fast replies are the ticket to the next level.',
    'Pandangan dan balasan pantas anda akan membawa anda ke tahap seterusnya.',
    'Suas ideias e respostas rápidas são o passaporte para o próximo nível.',
  ],
  [
    'Jump in daily, cheer on your team, and share your ideas to move up.',
    'Sertai setiap hari, beri semangat kepada pasukan anda dan kongsi idea untuk naik.',
    'Participe todos os dias, torça pela sua equipe e compartilhe ideias para subir.',
  ],
  [
    "A few more check-ins, kudos, and quick replies, and you're golden.",
    'Beberapa lagi check-in, pujian dan balasan pantas, dan anda pasti cemerlang.',
    'Mais alguns check-ins, elogios e respostas rápidas, e você vai brilhar.',
  ],
  [
    'Daily presence, valuable feedback, and quick responses will level you up.',
    'Kehadiran harian, maklum balas yang bernilai dan balasan pantas akan menaikkan tahap anda.',
    'Presença diária, feedback valioso e respostas rápidas vão fazer você subir de nível.',
  ],
  [
    'A bit more recognition, some feedback, and timely replies will push you ahead.',
    'Sedikit lagi pengiktirafan, maklum balas dan balasan tepat pada masa akan membawa anda ke hadapan.',
    'Um pouco mais de reconhecimento, alguns feedbacks e respostas em dia vão levar você adiante.',
  ],
  [
    'Start engaging daily, cheer on others, share feedback, and reply promptly to skyrocket your rank!',
    'Mula melibatkan diri setiap hari, beri semangat kepada orang lain, kongsi maklum balas dan balas dengan segera untuk melonjakkan kedudukan anda!',
    'Participe todos os dias, incentive os outros, compartilhe feedback e responda logo para disparar no ranking!',
  ],
  ['CLOSE', 'TUTUP', 'FECHAR'],
  ['Powers', 'Kuasa', 'Poderes'],
  ['Org', 'Organisasi', 'Org'],
  ['Relationships', 'Hubungan', 'Relacionamentos'],
  ['About me', 'Tentang saya', 'Sobre mim'],
  ['Top Skills', 'Kemahiran Utama', 'Principais Habilidades'],
  [
    'unique peer feedback endorsements',
    'sokongan maklum balas rakan sekerja yang unik',
    'recomendações únicas de feedback dos colegas',
  ],
  [
    'contributions to recognition #values',
    'sumbangan kepada pengiktirafan #nilai',
    'contribuições para reconhecimento #valores',
  ],
  ['Culture Add', 'Tambahan Budaya', 'Contribuição Cultural'],
  ['Leaderboards', 'Papan Pendahulu', 'Rankings'],
  ['On Track', 'Di Landasan Tepat', 'No Caminho Certo'],
];
