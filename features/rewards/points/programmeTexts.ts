import { TnC_CONTENT } from './rewardConstants';

export const ABOUT_PROGRAMME: readonly string[] = [
  'Lucky Tovo adalah program berhadiah dari Velumo. Kumpulkan poin dengan menyelesaikan misi yang tersedia, lalu tukarkan poinmu dengan hadiahnya.',
  'Cara mainnya gampang: check in tiap hari buat dapat poin. Rajin check in, tiap minggu kamu dapat Lucky Box berisi hadiah kejutan.',
  'Masih banyak hadiah lainnya, misalnya mikrofon kondensor untuk rekaman di rumah.',
  'Ingin poin lebih banyak? Selesaikan misi harian dan misi spesialnya.',
];

export const PROGRAMME_TERMS: readonly string[] = [
  ...TnC_CONTENT,
  'Hadiah bisa diklaim setelah jumlah bintangmu mencukupi.',
  'Pemenang mendapat pesan di dalam aplikasi ketika klaimnya berhasil.',
  'Velumo berhak mendiskualifikasi pemenang tanpa kompensasi bila ada tanda kecurangan atau data yang sengaja dipalsukan.',
  'Velumo berhak mengubah syarat dan ketentuan, menghentikan, atau memperpanjang program ini sewaktu-waktu tanpa pemberitahuan.',
  'Karyawan Velumo dan keluarga intinya tidak boleh ikut serta.',
  'Hadiah yang dimenangkan oleh karyawan Velumo atau keluarga intinya akan dibatalkan.',
  'Dengan ikut serta, member dianggap menyetujui seluruh syarat dan ketentuan ini.',
];
