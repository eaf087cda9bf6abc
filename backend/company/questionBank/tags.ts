/** The label above a question, which says how often it is asked. */
export interface Tag {
  tag: string;
  tag_th: string;
}

export const daily: Tag = { tag: 'DAILY', tag_th: 'ทุกวัน' };
export const weekly: Tag = { tag: 'WEEKLY', tag_th: 'ทุกสัปดาห์' };
export const monthly: Tag = { tag: 'MONTHLY', tag_th: 'ทุกเดือน' };
export const welcome: Tag = { tag: 'WELCOME', tag_th: 'ยินดีต้อนรับ' };
