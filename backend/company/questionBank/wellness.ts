import { agreement, frequency } from './answers';
import type { Category } from './question';

export const wellness: Category = {
  key: 'wellness',
  name: 'Wellness',
  colors: ['#12835F', '#12566E'],
  picture: 'Wellness',
  daily: {
    sleep: {
      ask: [
        'How did you sleep last night?',
        'เมื่อคืนนอนหลับเป็นยังไงบ้าง',
        'Bagaimana tidur anda malam tadi?',
        'Como você dormiu na noite passada?',
      ],
      answers: [
        ['Like a log', 'หลับสนิทเลย', 'Lena sungguh', 'Como uma pedra'],
        ['Quite well', 'หลับได้ดี', 'Agak lena', 'Bem'],
        ['On and off', 'หลับๆ ตื่นๆ', 'Terjaga-jaga', 'Acordei várias vezes'],
        ['Hardly at all', 'แทบไม่ได้นอน', 'Hampir tidak tidur', 'Quase não dormi'],
      ],
      low: 'rest',
    },
    breaks: {
      ask: [
        'Do you get to take proper breaks during the day?',
        'ระหว่างวันคุณได้พักจริงๆ จังๆ บ้างไหม',
        'Adakah anda sempat berehat secukupnya pada waktu kerja?',
        'Você consegue fazer pausas de verdade durante o dia?',
      ],
      answers: frequency,
      low: 'rest',
    },
    move: {
      ask: [
        'Have you stretched your legs today?',
        'วันนี้ได้ขยับร่างกายบ้างหรือยัง',
        'Sudahkah anda bergerak aktif hari ini?',
        'Você já se mexeu um pouco hoje?',
      ],
      answers: [
        ['Yes', 'ขยับแล้ว', 'Sudah', 'Já'],
        ['Not yet', 'ยังเลย', 'Belum lagi', 'Ainda não'],
      ],
    },
    switchOff: {
      ask: [
        'How easily do you switch off after work?',
        'หลังเลิกงานคุณวางเรื่องงานลงได้ง่ายแค่ไหน',
        'Semudah manakah anda melupakan kerja selepas waktu pejabat?',
        'Com que facilidade você se desliga depois do trabalho?',
      ],
      answers: [
        ['As soon as I leave', 'เลิกงานปุ๊บวางได้เลย', 'Sebaik sahaja habis kerja', 'Assim que saio'],
        ['After a while', 'ใช้เวลาสักพัก', 'Selepas seketika', 'Depois de um tempo'],
        ['It follows me home', 'ยังคิดต่อที่บ้าน', 'Terbawa-bawa ke rumah', 'Levo o trabalho comigo'],
        ['I never really do', 'แทบวางไม่ลงเลย', 'Sentiasa terfikir-fikir', 'Nunca me desligo'],
      ],
      low: 'rest',
    },
    stress: {
      ask: [
        'How manageable does your workload feel this week?',
        'ปริมาณงานสัปดาห์นี้ คุณรู้สึกว่ารับไหวแค่ไหน',
        'Sejauh manakah beban kerja anda minggu ini terasa terkawal?',
        'O quanto sua carga de trabalho parece administrável esta semana?',
      ],
      ends: [
        ['Far too much', 'หนักเกินไปมาก', 'Terlalu banyak', 'Pesada demais'],
        ['Just right', 'กำลังพอดี', 'Cukup seimbang', 'Na medida certa'],
      ],
      low: 'plate',
    },
    routine: {
      ask: [
        'Which habit does you good on busy days, and how do you protect it?',
        'ในวันที่ยุ่งมากๆ คุณดูแลตัวเองด้วยวิธีไหน แล้วทำยังไงให้ทำได้ต่อเนื่อง',
        'Apakah tabiat baik yang membantu anda pada hari sibuk, dan bagaimanakah anda mengekalkannya?',
        'Que hábito te faz bem nos dias corridos, e como você consegue mantê-lo?',
      ],
      skill: 'ps_self_awareness',
    },
    colleagueCare: {
      ask: [
        'Think of a colleague who has seemed tired lately. What could you do to make their week easier?',
        'ลองนึกถึงเพื่อนร่วมงานที่ช่วงนี้ดูเหนื่อยๆ คุณจะช่วยให้สัปดาห์ของเขาเบาลงได้ยังไงบ้าง',
        'Fikirkan rakan sekerja yang kelihatan letih kebelakangan ini. Apakah yang boleh anda lakukan untuk meringankan bebannya minggu ini?',
        'Pense em alguém que anda com cara de cansaço no trabalho. O que você poderia fazer para aliviar a semana dessa pessoa?',
      ],
      skill: 'ps_empathy',
    },
    balance: {
      ask: [
        'Does your work leave you enough time for the people you love?',
        'งานของคุณเหลือเวลาให้คนที่คุณรักมากพอไหม',
        'Adakah kerja anda memberi cukup masa untuk orang tersayang?',
        'Seu trabalho deixa tempo suficiente para as pessoas que você ama?',
      ],
      answers: agreement,
      low: 'plate',
    },
  },
  followUps: {
    rest: {
      ask: [
        'What gets in the way of your rest, and how could your team help?',
        'อะไรทำให้คุณพักได้ไม่เต็มที่ แล้วทีมช่วยอะไรได้บ้าง',
        'Apakah yang mengganggu rehat anda, dan bagaimana pasukan boleh membantu?',
        'O que atrapalha seu descanso, e como a equipe poderia ajudar?',
      ],
    },
    plate: {
      ask: [
        'If you could take one thing off your plate, what would it be?',
        'ถ้าลดงานในมือได้หนึ่งอย่าง คุณอยากลดเรื่องไหน',
        'Jika anda boleh melepaskan satu tugasan, yang manakah pilihan anda?',
        'Se você pudesse tirar uma coisa da sua lista, qual seria?',
      ],
    },
  },
};
