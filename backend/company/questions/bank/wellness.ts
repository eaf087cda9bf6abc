/*
 * Collects the questions about sleep, breaks, workload and balance in a single data object. Five
 * of the eight daily questions carry a `low`, and they share just two follow-ups: one about what
 * disturbs rest and one about having too much to do. Other code can thus go from a poor answer to
 * a fitting open question by key alone. Answers come from a shared list where the wording allows
 * it; `sleep`, `move` and `switchOff` need options of their own. These still put the best option
 * first, as the shared lists do, so that position means the same throughout.
 */
import type { Category } from '../question';
import { agreement, frequency } from './answers';

/**
 * Despite its name, `stress` asks how manageable the workload is, so its scale rises from 'Far too
 * much' to 'Just right' and a high value is good. Rewording it to ask how stressed somebody is
 * would turn the meaning round and make `low` point at the wrong people. `sleep`, `breaks` and
 * `switchOff` share 'rest', and `stress` and `balance` share 'plate', so each follow-up must make
 * sense after all its questions. In `sleep`, for example, 'Hardly at all' is the last and poorest
 * of four answers, and 'rest' then asks what gets in the way. `move` has no follow-up.
 */
export const wellness: Category = {
  key: 'wellness',
  name: 'Wellness',
  colors: ['#2FBF9B', '#14607A'],
  picture: 'Wellness',
  daily: {
    sleep: {
      ask: [
        'How did you sleep last night?',
        'เมื่อคืนนอนหลับเป็นยังไงบ้าง',
        'Bagaimana tidur anda malam tadi?',
        'Como você dormiu esta noite?',
      ],
      answers: [
        ['Like a log', 'หลับสนิทเลย', 'Lena sungguh', 'Como uma pedra'],
        ['Quite well', 'หลับได้ดี', 'Agak lena', 'Bem'],
        ['On and off', 'หลับ ๆ ตื่น ๆ', 'Terjaga-jaga', 'Acordei várias vezes'],
        ['Hardly at all', 'แทบไม่ได้นอน', 'Hampir tidak tidur', 'Quase não dormi'],
      ],
      low: 'rest',
    },
    breaks: {
      ask: [
        'Do you get to take proper breaks during the day?',
        'ระหว่างวันคุณได้พักจริง ๆ จัง ๆ บ้างไหม',
        'Adakah anda sempat berehat dengan betul sepanjang hari?',
        'Você consegue fazer pausas de verdade durante o dia?',
      ],
      answers: frequency,
      low: 'rest',
    },
    move: {
      ask: [
        'Have you moved your body today?',
        'วันนี้ได้ขยับร่างกายบ้างหรือยัง',
        'Sudahkah anda menggerakkan badan hari ini?',
        'Você já mexeu o corpo hoje?',
      ],
      answers: [
        ['Yes I have', 'ขยับแล้ว', 'Sudah', 'Já sim'],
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
        ['It follows me home', 'ยังคิดต่อที่บ้าน', 'Terbawa-bawa ke rumah', 'Ele vai comigo para casa'],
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
        ['Far too much', 'หนักเกินไปมาก', 'Terlalu banyak', 'Demais para mim'],
        ['Just right', 'กำลังพอดี', 'Cukup seimbang', 'Na medida certa'],
      ],
      low: 'plate',
    },
    routine: {
      ask: [
        'Which habit keeps you well on busy days, and how do you protect it?',
        'ในวันที่ยุ่งมาก ๆ คุณมีนิสัยอะไรที่ช่วยดูแลตัวเอง แล้วรักษามันไว้ได้ยังไง',
        'Tabiat apakah yang menjaga anda pada hari sibuk, dan bagaimana anda mengekalkannya?',
        'Que hábito te mantém bem nos dias corridos, e como você o protege?',
      ],
      skill: 'ps_self_awareness',
    },
    colleagueCare: {
      ask: [
        'Think of a colleague who looked tired lately. What could you do to make their week easier?',
        'ลองนึกถึงเพื่อนร่วมงานที่ช่วงนี้ดูเหนื่อย ๆ คุณจะช่วยให้สัปดาห์ของเขาเบาลงได้ยังไงบ้าง',
        'Fikirkan rakan sekerja yang kelihatan letih. Apakah yang boleh anda lakukan untuk memudahkan minggunya?',
        'Pense em um colega que anda com cara de cansado. O que você poderia fazer para facilitar a semana dele?',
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
        'O que atrapalha seu descanso, e como sua equipe poderia ajudar?',
      ],
    },
    plate: {
      ask: [
        'If you could take one thing off your plate, what would it be?',
        'ถ้าเอางานออกจากมือได้หนึ่งอย่าง คุณอยากเอาอะไรออก',
        'Jika anda boleh mengurangkan satu tugasan, apakah ia?',
        'Se você pudesse tirar uma coisa da sua lista, qual seria?',
      ],
    },
  },
};
