import { agreement, frequency, quality, recency } from './answers';
import type { Category } from './question';

export const managers: Category = {
  key: 'relationship-with-managers',
  name: 'Relationship with managers',
  colors: ['#0D7FA3', '#1F3B7C'],
  picture: 'RelationshipWithManager',
  daily: {
    talk: {
      ask: [
        'When did you last have a good talk with your manager?',
        'ครั้งล่าสุดที่คุณได้นั่งคุยกับหัวหน้าอย่างสบายใจคือเมื่อไหร่',
        'Bilakah kali terakhir anda dapat berbincang dengan selesa bersama pengurus anda?',
        'Quando foi a última boa conversa que você teve com seu gestor?',
      ],
      answers: recency,
      low: 'talk',
    },
    support: {
      ask: [
        'Does your manager have your back when things get difficult?',
        'เวลาเจอเรื่องยาก หัวหน้าคอยช่วยและอยู่ข้างคุณไหม',
        'Adakah pengurus anda menyokong anda apabila keadaan sukar?',
        'Seu gestor te apoia quando as coisas ficam difíceis?',
      ],
      answers: agreement,
      low: 'support',
    },
    expectations: {
      ask: [
        'How well do you know what your manager expects of you?',
        'คุณรู้ดีแค่ไหนว่าหัวหน้าคาดหวังอะไรจากคุณ',
        'Adakah anda faham dengan baik apa yang diharapkan oleh pengurus anda?',
        'Você sabe bem o que seu gestor espera de você?',
      ],
      answers: quality,
      low: 'talk',
    },
    listens: {
      ask: [
        'How often does your manager ask for your opinion?',
        'หัวหน้าถามความเห็นของคุณบ่อยแค่ไหน',
        'Berapa kerapkah pengurus anda meminta pendapat anda?',
        'Com que frequência seu gestor pede sua opinião?',
      ],
      answers: frequency,
    },
    oneToOne: {
      ask: [
        'Is your next one-to-one with your manager planned?',
        'คุณมีนัดคุยตัวต่อตัวกับหัวหน้าแล้วหรือยัง',
        'Adakah anda sudah menjadualkan perbincangan empat mata dengan pengurus?',
        'Você tem uma conversa individual marcada com seu gestor?',
      ],
      answers: [
        ['Yes', 'นัดไว้แล้ว', 'Sudah', 'Já está marcada'],
        ['Not yet', 'ยังไม่ได้นัด', 'Belum lagi', 'Ainda não'],
      ],
      low: 'talk',
    },
    trust: {
      ask: [
        'How openly can you talk with your manager?',
        'คุณคุยกับหัวหน้าได้เปิดใจแค่ไหน',
        'Sejauh manakah anda boleh berbincang secara terbuka dengan pengurus anda?',
        'Até que ponto você pode conversar abertamente com seu gestor?',
      ],
      ends: [
        ['Very carefully', 'ต้องระวังมาก', 'Sangat berhati-hati', 'Com muito cuidado'],
        ['About anything', 'คุยได้ทุกเรื่อง', 'Tentang apa sahaja', 'Sobre qualquer assunto'],
      ],
      low: 'support',
    },
    thankManager: {
      ask: [
        'What does your manager do that helps you do your best work?',
        'หัวหน้าทำอะไรที่ช่วยให้คุณทำงานได้ดีขึ้นมากที่สุด',
        'Apakah yang dilakukan pengurus anda yang membantu anda bekerja sebaik mungkin?',
        'O que seu gestor faz que te ajuda a dar o seu melhor?',
      ],
      skill: 'ps_leadership',
    },
    inTheirShoes: {
      ask: [
        'If you led your team for a day, what would you try first?',
        'ถ้าได้ลองนำทีมหนึ่งวัน คุณอยากลองทำอะไรเป็นอย่างแรก',
        'Jika anda memimpin pasukan selama sehari, apakah yang akan anda cuba dahulu?',
        'Se você liderasse a equipe por um dia, o que tentaria primeiro?',
      ],
      skill: 'ps_critical_thinking',
    },
  },
  followUps: {
    talk: {
      ask: [
        'What would you like to talk about with your manager next time?',
        'ครั้งหน้าคุณอยากคุยเรื่องอะไรกับหัวหน้า',
        'Apakah yang anda ingin bincangkan dengan pengurus anda pada kali seterusnya?',
        'Sobre o que você gostaria de conversar com seu gestor da próxima vez?',
      ],
    },
    support: {
      ask: [
        'What kind of support would help you, and when do you need it most?',
        'คุณอยากได้ความช่วยเหลือแบบไหนเพิ่ม แล้วช่วงไหนที่ต้องการที่สุด',
        'Sokongan apakah yang boleh membantu anda, dan bilakah anda paling memerlukannya?',
        'Que tipo de apoio te ajudaria, e quando você mais precisa dele?',
      ],
    },
  },
};
