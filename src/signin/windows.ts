/** Whether the friends fit at the foot of a window of this height. */
export const hasRoomForFriends = (height: number): boolean => height > 570;

/** On low windows text lies over the skyline. */
export const isLow = (height: number): boolean => height < 720;
