/*
 * Describes the category on how people get along with their manager, from regular talks to trust
 * and support. It is one constant without logic, and the only links inside it are the `low`
 * values, which point by key from a daily question to one of two follow-ups. All four shared
 * answer lists are used here, each for one question, chosen so that the options fit the wording:
 * 'When' takes `recency` and 'How often' takes `frequency`. Texts list English, Thai, Malay and
 * Portuguese by position, so a missing or swapped entry would put a text under the wrong language.
 */
import type { Category } from '../question';
import { agreement, frequency, quality, recency } from './answers';

/**
 * `talk`, `expectations` and `oneToOne` all lead to the follow-up 'talk', and `support` and
 * `trust` lead to 'support'. Both names also exist under `daily`, but a `low` refers to
 * `followUps`, so renaming the daily question `talk` leaves the three links intact. `trust` is a
 * scale and starts at its poor end, 'Very carefully', whereas the two answers of `oneToOne` start
 * with the good one, 'Yes it is planned'. The picture name is singular while the key is plural, so
 * neither can be derived from the other.
 */
export const managers: Category = {
  key: 'relationship-with-managers',
  name: 'Relationship with managers',
  colors: ['#26A6C9', '#21417F'],
  picture: 'RelationshipWithManager',
  daily: {
    talk: {
      ask: [
        'When did you last have a good talk with your manager?',
        'ครั้งล่าสุดที่คุณได้คุยกับหัวหน้าแบบดี ๆ คือเมื่อไหร่',
        'Bila kali terakhir anda berbual baik dengan pengurus anda?',
        'Quando foi a última boa conversa que você teve com seu gestor?',
      ],
      answers: recency,
      low: 'talk',
    },
    support: {
      ask: [
        'Does your manager have your back when things get difficult?',
        'เวลาเจอเรื่องยาก หัวหน้าอยู่ข้างคุณไหม',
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
        'Sejauh manakah anda tahu apa yang diharapkan oleh pengurus anda?',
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
        'Do you have a one-to-one with your manager planned?',
        'คุณมีนัดคุยตัวต่อตัวกับหัวหน้าแล้วหรือยัง',
        'Adakah anda sudah menjadualkan perbincangan empat mata dengan pengurus?',
        'Você tem uma conversa individual marcada com seu gestor?',
      ],
      answers: [
        ['Yes it is planned', 'นัดไว้แล้ว', 'Ya sudah', 'Sim já está marcada'],
        ['Not yet', 'ยังไม่ได้นัด', 'Belum lagi', 'Ainda não'],
      ],
      low: 'talk',
    },
    trust: {
      ask: [
        'How openly can you talk with your manager?',
        'คุณคุยกับหัวหน้าได้เปิดใจแค่ไหน',
        'Sejauh manakah anda boleh berbincang secara terbuka dengan pengurus anda?',
        'Com que abertura você pode conversar com seu gestor?',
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
        'หัวหน้าทำอะไรที่ช่วยให้คุณทำงานได้ดีที่สุด',
        'Apakah yang dilakukan pengurus anda yang membantu anda bekerja sebaik mungkin?',
        'O que seu gestor faz que te ajuda a dar o seu melhor?',
      ],
      skill: 'ps_leadership',
    },
    inTheirShoes: {
      ask: [
        'If you were your manager for a day, what would you change first?',
        'ถ้าได้เป็นหัวหน้าหนึ่งวัน คุณจะเปลี่ยนอะไรเป็นอย่างแรก',
        'Jika anda menjadi pengurus selama sehari, apakah yang akan anda ubah dahulu?',
        'Se você fosse seu gestor por um dia, o que mudaria primeiro?',
      ],
      skill: 'ps_critical_thinking',
    },
  },
  followUps: {
    talk: {
      ask: [
        'What would you like to talk about with your manager next time?',
        'ครั้งหน้าคุณอยากคุยเรื่องอะไรกับหัวหน้า',
        'Apakah yang anda ingin bincangkan dengan pengurus anda nanti?',
        'Sobre o que você gostaria de conversar com seu gestor da próxima vez?',
      ],
    },
    support: {
      ask: [
        'What kind of support do you miss, and when would you have needed it?',
        'คุณอยากได้การสนับสนุนแบบไหนเพิ่ม แล้วตอนไหนที่ต้องการมันที่สุด',
        'Sokongan apakah yang anda perlukan, dan bilakah anda memerlukannya?',
        'Que tipo de apoio te faz falta, e quando você teria precisado dele?',
      ],
    },
  },
};
