import { agreement, frequency, quality } from './answers';
import type { Category } from './question';

export const colleagues: Category = {
  key: 'relationship-with-colleagues',
  name: 'Relationship with Colleagues',
  colors: ['#CF3A72', '#6B2380'],
  picture: 'RelationshipWithColleagues',
  daily: {
    help: {
      ask: [
        'When you are stuck, how quickly do you find somebody to help?',
        'เวลางานติดขัด คุณหาคนช่วยได้เร็วแค่ไหน',
        'Apabila anda buntu, secepat manakah anda menemui orang yang boleh membantu?',
        'Quando você trava, com que rapidez encontra alguém para ajudar?',
      ],
      answers: [
        ['Right away', 'ได้ทันที', 'Serta-merta', 'Na hora'],
        ['The same day', 'ภายในวันนั้น', 'Pada hari yang sama', 'No mesmo dia'],
        ['After some chasing', 'ต้องตามอยู่พักหนึ่ง', 'Selepas puas mencari', 'Depois de insistir'],
        ['I mostly manage alone', 'ส่วนใหญ่แก้เอง', 'Selalunya saya urus sendiri', 'Quase sempre me viro sem ajuda'],
      ],
      low: 'together',
    },
    trust: {
      ask: [
        'Can you rely on your colleagues to keep their word?',
        'เพื่อนร่วมงานรับปากแล้วทำตามที่พูดไหม',
        'Bolehkah anda mengharapkan rakan sekerja menepati janji?',
        'Você pode confiar que seus colegas cumprem o que prometem?',
      ],
      answers: frequency,
      low: 'together',
    },
    lunch: {
      ask: [
        'Did you chat with a colleague yesterday about something other than work?',
        'เมื่อวานคุณได้คุยกับเพื่อนร่วมงานเรื่องอื่นที่ไม่ใช่งานบ้างไหม',
        'Semalam, adakah anda berbual dengan rakan sekerja tentang hal selain kerja?',
        'Ontem você bateu um papo com um colega sobre algo além do trabalho?',
      ],
      answers: [
        ['Yes', 'ได้คุย', 'Ada', 'Sim'],
        ['Only about work', 'คุยแต่เรื่องงาน', 'Tentang kerja sahaja', 'Só sobre trabalho'],
      ],
    },
    teamwork: {
      ask: [
        'How well do the teams around you work together?',
        'ทีมรอบตัวคุณทำงานร่วมกันได้ดีแค่ไหน',
        'Adakah pasukan di sekeliling anda bekerjasama dengan baik?',
        'As equipes ao seu redor trabalham bem juntas?',
      ],
      answers: quality,
      low: 'friction',
    },
    belong: {
      ask: [
        'How much do you feel part of your team?',
        'คุณรู้สึกว่าตัวเองเป็นส่วนหนึ่งของทีมแค่ไหน',
        'Sejauh manakah anda rasa diri anda sebahagian daripada pasukan?',
        'O quanto você se sente parte da sua equipe?',
      ],
      ends: [
        ['Like a guest', 'ยังเหมือนเป็นแขก', 'Seperti tetamu', 'Como uma visita'],
        ['Right at home', 'อบอุ่นเหมือนบ้าน', 'Seperti di rumah sendiri', 'Totalmente em casa'],
      ],
      low: 'together',
    },
    learnFrom: {
      ask: [
        'Which colleague do you learn from, and what have you picked up from them?',
        'คุณเรียนรู้จากเพื่อนร่วมงานคนไหน แล้วเอาอะไรจากเขามาใช้บ้าง',
        'Anda belajar daripada rakan sekerja yang mana, dan apakah yang anda contohi?',
        'Com qual colega você aprende, e o que já trouxe para o seu jeito de trabalhar?',
      ],
      skill: 'ps_empathy',
    },
    newcomer: {
      ask: [
        'How would you help a new colleague feel at home in the first week?',
        'คุณจะช่วยให้เพื่อนร่วมงานใหม่สบายใจและปรับตัวได้ในสัปดาห์แรกยังไงดี',
        'Bagaimanakah anda akan membantu rakan sekerja baharu berasa selesa pada minggu pertama?',
        'Como você ajudaria um novo colega a se sentir em casa na primeira semana?',
      ],
      skill: 'ps_leadership',
    },
    respect: {
      ask: [
        'Do people in your team listen to each other, even when they disagree?',
        'คนในทีมของคุณรับฟังกันไหม แม้ตอนที่เห็นไม่ตรงกัน',
        'Adakah ahli pasukan anda saling mendengar walaupun tidak sependapat?',
        'As pessoas da sua equipe se escutam, mesmo quando discordam?',
      ],
      answers: agreement,
      low: 'friction',
    },
  },
  followUps: {
    together: {
      ask: [
        'What could bring your team closer together?',
        'อะไรจะช่วยให้ทีมของคุณใกล้ชิดกันมากขึ้น',
        'Apakah yang boleh merapatkan lagi pasukan anda?',
        'O que poderia aproximar mais a sua equipe?',
      ],
    },
    friction: {
      ask: [
        'Where does working together get stuck, and what would you try first?',
        'การทำงานร่วมกันมักสะดุดตรงไหน แล้วคุณอยากลองแก้อะไรก่อน',
        'Di manakah kerjasama tersekat, dan apakah yang akan anda cuba dahulu?',
        'Onde a colaboração emperra, e o que você tentaria primeiro?',
      ],
    },
  },
};
