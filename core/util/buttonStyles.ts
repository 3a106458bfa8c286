import { GREY_DISABLE, ORANGE_BRIGHT, PINK_RED } from './colors';

/** The gradient button of a form that is complete. */
export const validButtonStyle = { buttonColor: [PINK_RED, ORANGE_BRIGHT], disabled: false, opacity: 1 } as const;
/** The same button, greyed out while the form is incomplete. */
export const invalidButtonStyle = { buttonColor: [GREY_DISABLE, GREY_DISABLE], disabled: true, opacity: 0.5 } as const;
