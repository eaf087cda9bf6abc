/** A panel above the reply field. */
export type Panel = 'assistant' | 'emoji' | 'mention';

/**
 * State of the reply field's three buttons. What a tap does depends on the button's last tap, on a choice in its panel,
 * and on other panels opened since.
 */
export interface Panels {
  open?: Panel;
  /** Whether the last tap on each button turned it on. */
  on: Readonly<Record<Panel, boolean>>;
  /** The assistant was closed, but not by its own button. */
  assistantClosed: boolean;
  /** The user has chosen an emoji or a person, which closes the panel. */
  emojiChosen: boolean;
  mentionChosen: boolean;
  /** Another panel has replaced this one. */
  emojiCleared: boolean;
  mentionCleared: boolean;
}

export const noPanels: Panels = {
  on: { assistant: false, emoji: false, mention: false },
  assistantClosed: false,
  emojiChosen: false,
  mentionChosen: false,
  emojiCleared: false,
  mentionCleared: false,
};

const showAssistant = (panels: Panels): Panels => ({
  ...panels,
  open: 'assistant',
  assistantClosed: false,
  emojiChosen: false,
  emojiCleared: true,
  mentionCleared: true,
});

/** The assistant opens with the thread, and after a reply to show its score. */
export const openAssistant = (panels: Panels): Panels =>
  showAssistant({ ...panels, on: { ...panels.on, assistant: true } });

export const closePanels = (panels: Panels): Panels => ({ ...panels, open: undefined, assistantClosed: true });

function tapAssistant(panels: Panels): Panels {
  const { on, assistantClosed, emojiCleared } = panels;
  const assistant = !on.assistant || assistantClosed;
  const emoji = on.emoji && !(on.assistant && !emojiCleared);
  const next = { ...panels, on: { ...on, assistant, emoji } };
  return assistant ? showAssistant(next) : closePanels(next);
}

function tapEmoji(panels: Panels): Panels {
  const { on, emojiChosen, emojiCleared, mentionCleared } = panels;
  const again = !mentionCleared || (emojiChosen && emojiCleared);
  const emoji = on.emoji ? again : true;
  const mention = on.mention && (on.emoji || mentionCleared);
  return {
    ...panels,
    on: { ...on, emoji, mention },
    open: emoji ? 'emoji' : undefined,
    assistantClosed: true,
    emojiChosen: false,
    emojiCleared: emoji ? false : emojiCleared,
    mentionCleared: true,
  };
}

function tapMention(panels: Panels): Panels {
  const { on, mentionChosen } = panels;
  const mention = !on.mention || mentionChosen;
  const next = { ...panels, on: { ...on, mention }, assistantClosed: true };
  if (!mention) return { ...next, open: undefined };
  return {
    ...next,
    open: 'mention',
    emojiChosen: false,
    mentionChosen: false,
    emojiCleared: true,
    mentionCleared: false,
  };
}

export const taps: Record<Panel, (panels: Panels) => Panels> = {
  assistant: tapAssistant,
  emoji: tapEmoji,
  mention: tapMention,
};

export const chooseEmoji = (panels: Panels): Panels => ({ ...panels, open: undefined, emojiChosen: true });
export const chooseMention = (panels: Panels): Panels => ({ ...panels, open: undefined, mentionChosen: true });

/** Returns which buttons are highlighted. */
export const activeButtons = ({ on, ...panels }: Panels): Record<Panel, boolean> => ({
  assistant: on.assistant && !panels.assistantClosed,
  emoji: on.emoji && !panels.emojiChosen && !panels.emojiCleared,
  mention: on.mention && !panels.mentionChosen && !panels.mentionCleared,
});
