import { useAppSelector } from '#/app/store';

/** Whether the user wants things to move. */
export const useAnimate = (): boolean => useAppSelector((state) => state.main.animate);
