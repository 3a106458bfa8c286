/** What many native modules have in common. */
export const nothing = () => undefined;

export const listenable = { addListener: nothing, removeListeners: nothing };

export const granted = { status: 'granted', granted: true, canAskAgain: true, expires: 'never' };
