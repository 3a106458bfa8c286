import type { LeaveTemplate } from '@/ui/kit/forms/ConfirmLeave';

/** An option of a dropdown or of a segmented control. */
export interface Option {
  readonly value: string;
  readonly label: string;
}

const option = (text: string): Option => ({ value: text, label: text });

export const MODERATOR_OPTIONS = ['Pilih Sendiri', 'Tim Velumo'].map(option);

export const PRICE = ['Rp 35.000', 'Rp 50.000', 'Rp 75.000', 'Rp 100.000'].map(option);

export const INFO = {
  materi: {
    title: 'Materi Presentasi',
    content: 'Materi presentasi ini dapat diberikan kepada kami tim Velumo maksimal H-1 dari jadwal sesi yang dipilih.',
    image: require('@/assets/icons/icTopicSession.png'),
  },
  tiket: {
    title: 'Tiket Sesi',
    content: 'Hasil pendapatan dari penjualan tiket akan dibagi 50 : 50, untuk pembicara sesi dan tim velumo.',
    image: require('@/assets/icons/icTicketSession.png'),
  },
  success: {
    title: 'Draft sesi diterima',
    content: 'Velumo akan mereview sesi ini dan menghubungi kamu segera',
    image: require('@/assets/icons/icSuccesLarge.png'),
  },
} as const;

export const EXIT_WARNING: LeaveTemplate = {
  variant: 'card',
  title: 'Buat Sesi Velumo Connect',
  text: 'Pembuatan sesi sedang berlangsung. Lanjutkan buat sesi?',
};
