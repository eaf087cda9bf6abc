/** Message after a purchase, in English in every language. */
export interface Message {
  title: string;
  text: string;
  button: string;
}

const alert = (text: string): Message => ({ title: 'Alert', text, button: 'Close' });

export const soldOut = alert("Oh no! There isn't anymore left to redeem.");
export const noSpots = alert('No spots remaining');
export const failed: Message = {
  title: 'Error',
  text: 'Failed to redeem reward. Please try again.',
  button: 'Close',
};

export const declined = alert('This reward couldn’t be redeemed. Nothing was taken from your balance.');
export const repriced = alert('The price of this reward has changed. Nothing was taken from your balance.');
export const unclear = alert('The connection was lost. We’ll let you know here whether it went through.');
/** The result will not become known any more. */
export const unseen = alert('The connection was lost. If it went through, you’ll find it under REDEEMED.');
/** A new group is stored on the device, and sent later. */
export const groupPending = alert(
  'The connection was lost. Once you’re back online, your group will start and your coins will be taken.',
);

const soon = 'will be sent to you within 1-2 minutes. Thank you for your patience.';
const later = 'Your reward confirmation will be sent to you by email or SMS.';

export const redeemed = (instant: boolean): Message => ({
  title: 'Congratulations!',
  text: `Reward redemption successful. ${instant ? `Your confirmation email and reward ${soon}` : later}`,
  button: instant ? 'Got it' : 'Okay',
});

export const gifted = (instant: boolean): Message => ({
  title: 'Thank you!',
  text: `Gift redemption successful. ${instant ? 'The confirmation email and reward will be sent within 1-2 minutes. Thank you for your patience.' : later}`,
  button: instant ? 'Got it' : 'Okay',
});

export const joined: Message = {
  title: 'Congratulations!',
  text: "You have successfully joined the group reward 🥳. We'll keep you updated on its progress.",
  button: 'Okay',
};
