import { GREY_DISABLE, ORANGE_BRIGHT, PINK_RED } from './colors';

/** The style of a form's button while the form is complete. */
export const validButtonStyle = { buttonColor: [PINK_RED, ORANGE_BRIGHT], disabled: false, opacity: 1 } as const;
/** The style of a form's button while the form is incomplete. */
export const invalidButtonStyle = { buttonColor: [GREY_DISABLE, GREY_DISABLE], disabled: true, opacity: 0.5 } as const;
