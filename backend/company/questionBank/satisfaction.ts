import { agreement, quality } from './answers';
import type { Category } from './question';

export const satisfaction: Category = {
  key: 'satisfaction',
  name: 'Satisfaction',
  colors: ['#0B8378', '#5326A0'],
  picture: 'Satisfaction',
  daily: {
    tools: {
      ask: [
        'How well do your tools and equipment serve you?',
        'เครื่องมือและอุปกรณ์ทำงานของคุณใช้ได้ดีแค่ไหน',
        'Adakah peralatan kerja anda berfungsi dengan baik?',
        'Suas ferramentas e equipamentos te atendem bem?',
      ],
      answers: quality,
      low: 'tool',
    },
    place: {
      ask: [
        'Where do you do your best work?',
        'คุณทำงานได้ดีที่สุดที่ไหน',
        'Di manakah anda bekerja dengan paling baik?',
        'Onde você trabalha melhor?',
      ],
      answers: [
        ['At the office', 'ที่ออฟฟิศ', 'Di pejabat', 'No escritório'],
        ['At home', 'ที่บ้าน', 'Di rumah', 'Em casa'],
        ['A bit of both', 'สลับกันไป', 'Kedua-duanya', 'Um pouco dos dois'],
        ['Somewhere else', 'ที่อื่น', 'Di tempat lain', 'Em outro lugar'],
      ],
      weights: [1, 1, 1, 1],
    },
    pay: {
      ask: [
        'Do you feel fairly rewarded for what you do?',
        'คุณรู้สึกว่าได้ผลตอบแทนที่เหมาะกับงานที่ทำไหม',
        'Adakah anda rasa ganjaran anda setimpal dengan kerja anda?',
        'Você acha justo o que recebe pelo que faz?',
      ],
      answers: agreement,
      low: 'fair',
    },
    flexible: {
      ask: [
        'Can you arrange your working day around your life when you need to?',
        'เวลาจำเป็น คุณปรับเวลาทำงานให้เข้ากับชีวิตส่วนตัวได้ไหม',
        'Bolehkah anda menyesuaikan waktu kerja dengan urusan peribadi apabila perlu?',
        'Você consegue adaptar seu dia de trabalho à sua vida quando precisa?',
      ],
      answers: [
        ['Yes', 'ปรับได้', 'Boleh', 'Consigo'],
        ['Not easily', 'ค่อนข้างยาก', 'Agak sukar', 'Não é fácil'],
      ],
    },
    overall: {
      ask: [
        'How satisfied are you with your job right now?',
        'ตอนนี้คุณพอใจกับงานของตัวเองแค่ไหน',
        'Sejauh manakah anda berpuas hati dengan kerja anda sekarang?',
        'Como está sua satisfação com o trabalho neste momento?',
      ],
      ends: [
        ['Not satisfied', 'ไม่พอใจเลย', 'Tidak puas hati', 'Muito baixa'],
        ['Very satisfied', 'พอใจมาก', 'Sangat puas hati', 'Muito alta'],
      ],
      low: 'fair',
    },
    improve: {
      ask: [
        'Which everyday annoyance at work could we fix this month, and how?',
        'เรื่องกวนใจในที่ทำงานเรื่องไหนที่เราน่าจะแก้ได้ภายในเดือนนี้ แล้วแก้ยังไงดี',
        'Perkara kecil manakah yang selalu mengganggu kerja dan boleh kita selesaikan bulan ini, dan bagaimana?',
        'Que incômodo do dia a dia poderíamos resolver este mês, e como?',
      ],
      skill: 'ps_initiative_making',
      points: 2,
      anonymous: true,
    },
    rootCause: {
      ask: [
        'Pick a problem that keeps coming back. What do you think is the real cause?',
        'ลองเลือกปัญหาที่เกิดซ้ำๆ มาหนึ่งเรื่อง คุณคิดว่าต้นเหตุจริงๆ คืออะไร',
        'Pilih satu masalah yang sering berulang. Pada pendapat anda, apakah punca sebenarnya?',
        'Escolha um problema que sempre volta. Qual você acha que é a causa real?',
      ],
      skill: 'ps_critical_thinking',
      gems: true,
    },
    benefits: {
      ask: [
        'Do our benefits fit your stage of life?',
        'สวัสดิการของเราเหมาะกับชีวิตช่วงนี้ของคุณไหม',
        'Adakah faedah pekerja kita sesuai dengan keperluan hidup anda sekarang?',
        'Nossos benefícios combinam com o seu momento de vida?',
      ],
      answers: agreement,
      low: 'fair',
    },
  },
  followUps: {
    tool: {
      ask: [
        'Which tool slows you down, and what would you rather use?',
        'เครื่องมือไหนทำให้คุณทำงานช้า แล้วอยากใช้อะไรแทน',
        'Alat manakah yang melambatkan anda, dan apakah yang anda lebih suka guna?',
        'Qual ferramenta te atrasa, e o que você preferiria usar?',
      ],
    },
    fair: {
      ask: [
        'What would make the biggest difference to you?',
        'อะไรจะช่วยให้คุณรู้สึกดีขึ้นได้มากที่สุด',
        'Apakah perubahan yang paling bermakna bagi anda?',
        'O que faria a maior diferença para você?',
      ],
    },
  },
};
