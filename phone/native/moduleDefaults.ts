// Default functions and values that many of the simulated native modules share.

export const nothing = () => undefined;

export const eventEmitterMethods = { addListener: nothing, removeListeners: nothing };

export const grantedPermission = { status: 'granted', granted: true, canAskAgain: true, expires: 'never' };
