import type { PictureSource } from '@/core/platform/picture';

const SUCCESS: PictureSource = require('@/assets/icons/icSuccesLarge.png');

/** The texts of the dialogs that are shown while a member proposes an audition. */
export const CREATE_SUBMISSION_TEMPLATES = {
  SUCCESS_INFO: {
    image: SUCCESS,
    title: 'Draft audition diterima',
    content: 'Velumo akan mereview audition ini dan menghubungi kamu segera',
  },
  EXIT_WARNING: {
    variant: 'card',
    title: 'Buat Audition',
    text: 'Pembuatan audition sedang berlangsung.\n Lanjutkan buat audition?',
  },
} as const;
