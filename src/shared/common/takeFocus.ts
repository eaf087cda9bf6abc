import { type RefObject, useCallback, useEffect, useLayoutEffect, useRef } from 'react';

/**
 * For a `ref`: focuses the element if the focused one was removed or covered. A control that the user has chosen keeps
 * the focus; elements with a negative `tabIndex`, which only code can focus, don't.
 */
export function takeFocus(part: unknown): void {
  const holder = document.activeElement as HTMLElement | null;
  const isFree = !holder || holder.tabIndex < 0 || holder.closest('[aria-hidden=true]') !== null;
  if (part && isFree) (part as HTMLElement).focus({ preventScroll: true });
}

/** For an element that opens above the focused one: moves the focus into it. */
export function moveFocus(part: unknown): void {
  const opened = part as HTMLElement | null;
  if (opened && !opened.contains(document.activeElement)) opened.focus({ preventScroll: true });
}

/** Lets an element have the focus until it loses it. Permanently, it would be a stop for Shift+Tab in a dialog. */
export function makeFocusable(part: unknown): void {
  const element = part as HTMLElement | null;
  if (!element) return;
  element.tabIndex = -1;
  element.style.outline = 'none';
  element.addEventListener('blur', () => element.removeAttribute('tabindex'), { once: true });
}

/**
 * For the `ref` of a dialog. `Modal` focuses the dialog itself once it is open, unless a field in it has `autoFocus`. That
 * field gets the focus back if a dialog that closes at the same time has returned it to its opener.
 */
export function useDialogFocus(): (part: unknown) => void {
  const field = useRef<HTMLElement>(undefined);
  useEffect(() => {
    field.current?.focus();
    field.current = undefined;
  });
  return useCallback((part) => {
    const focused = document.activeElement as HTMLElement;
    if ((part as HTMLElement | null)?.contains(focused)) field.current = focused;
    else makeFocusable(part);
  }, []);
}

/**
 * Moves the focus on before the focused control is removed or disabled. Does nothing after a tap, because focusing a
 * field would open the phone's keyboard.
 */
export function passFocus(to: unknown): void {
  if (document.activeElement?.matches(':focus-visible')) (to as HTMLElement | null)?.focus();
}

/** For the `ref` of a list or panel: the field or button that opened it gets the focus back when it closes. */
export function useReturnFocus<Part>(): RefObject<Part | null> {
  const part = useRef<Part>(null);
  useLayoutEffect(() => {
    const opener = document.activeElement;
    const list = part.current as HTMLElement | null;
    return () => {
      if (list?.contains(document.activeElement)) passFocus(opener);
    };
  }, []);
  return part;
}

/** Makes a covered element unreachable for keyboard and screen readers. */
export function setInert(part: unknown, isInert: boolean): void {
  if (!part) return;
  const covered = part as HTMLElement;
  covered.inert = isInert;
  covered.ariaHidden = isInert ? 'true' : null;
}
