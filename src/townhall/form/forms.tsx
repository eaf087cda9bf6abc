import type { ReactNode } from 'react';
import type { Wording } from '#/shared/language';
import type { PostKind } from '#/shared/records/posts';
import { Description } from './fields/Description';
import { OptionSwitch } from './fields/OptionSwitch';
import { Options } from './fields/Options';
import { Reminder } from './fields/Reminder';

/** Without `thai`, the text is English in every language. */
type Text = readonly [english: string, thai?: string];

interface Texts {
  heading: Text;
  save: Text;
}

interface KindOfForm {
  /** Name of the analytics event. */
  event: string;
  create: Texts;
  edit: Texts;
  title: Wording;
  audience: Wording;
  /** Fields below the title. */
  fields: ReactNode;
  takesFiles: boolean;
}

/** Texts and fields of each kind of post. `draft.ts` has the rules for required fields. */
export const forms: Readonly<Record<PostKind, KindOfForm>> = {
  topic: {
    event: 'TopicCreate',
    create: { heading: ['Create Topic', 'สร้างหัวข้อ'], save: ['CREATE TOPIC', 'สร้างหัวข้อ'] },
    edit: { heading: ['Edit Topic', 'แก้ไขหัวข้อ'], save: ['SAVE TOPIC', 'บันทึกหัวข้อ'] },
    title: ['Title of Topic', 'หัวข้อ'],
    audience: ['Who are you sharing this topic with?', 'ต้องการแบ่งปันหัวข้อนี้กับใคร'],
    fields: (
      <>
        <Description
          placeholder={['Content goes here…', 'ใส่รายละเอียดที่นี่']}
          caption={['A sentence or two about this topic', 'คำบรรยายสั้นๆ เกี่ยวกับหัวข้อนี้']}
        />
        <OptionSwitch name="comments" />
      </>
    ),
    takesFiles: true,
  },
  poll: {
    event: 'PollCreate',
    create: { heading: ['Create Poll'], save: ['CREATE POLL'] },
    edit: { heading: ['Edit Poll'], save: ['SAVE POLL'] },
    title: ['Title of Poll', 'หัวข้อโพลล์'],
    audience: ['Who are you sharing this poll with?', 'คุณต้องการแบ่งปันโพลล์นี้กับใคร'],
    fields: (
      <>
        <Description caption={['A sentence or two about this poll (optional)', 'คำอธิบายสั้น ๆ เกี่ยวกับโพลล์ (ถ้าต้องการ)']} />
        <Options
          kind="poll"
          name={['Option', 'ตัวเลือก']}
          caption={['Option', 'ตัวเลือก']}
          add={['ADD OPTION', 'เพิ่มตัวเลือก']}
        />
        <OptionSwitch name="comments" />
      </>
    ),
    takesFiles: true,
  },
  checklist: {
    event: 'ChecklistCreate',
    create: {
      heading: ['Create Group Checklist', 'สร้างเช็กลิสต์แบบกลุ่ม'],
      save: ['CREATE CHECKLIST', 'สร้างเช็กลิสต์'],
    },
    edit: {
      heading: ['Edit Group Checklist', 'แก้ไขเช็กลิสต์แบบกลุ่ม'],
      save: ['SAVE CHECKLIST', 'บันทึกเช็กลิสต์'],
    },
    title: ['Title of Checklist', 'ชื่อเช็กลิสต์'],
    audience: ['Who are you sharing this checklist with?', 'คุณต้องการแบ่งปันเช็กลิสต์นี้กับใคร'],
    fields: (
      <>
        <Options
          kind="checklist"
          name={['Item', 'ตัวเลือกที่']}
          caption={['Checklist Item', 'ตัวเลือกที่']}
          add={['ADD ITEM', 'เพิ่มตัวเลือก']}
        />
        <OptionSwitch name="respondents" />
        <OptionSwitch name="comments" />
        <OptionSwitch name="reminder" />
        <Reminder />
      </>
    ),
    takesFiles: false,
  },
};
