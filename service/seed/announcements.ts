import { seedId } from './ids';
import { dateTimeInDays, createListing, paragraphs } from './listing';
import { mediaFile } from './media';
import type { Seed } from './seed';

const announcements = () =>
  [
    {
      title: '1000 Zidaroz Portal',
      text: 'Program bagi para pendiri startup musik: belajar, berjejaring dan membangun produk bersama.',
      redirect: { internal_link: 'true', link: '' },
    },
    {
      title: 'Festival Suara Kota',
      text: 'Tiga hari, empat panggung, enam puluh penampil. Daftarkan bandmu sebelum kuota penuh.',
      redirect: { internal_link: 'true', link: 'submission/2401' },
    },
    {
      title: 'Diskon akhir tahun untuk Premium',
      text: 'Semua paket premium lebih hemat sampai 31 Desember.',
      redirect: { internal_link: 'true', link: 'membership/announcement' },
    },
    {
      title: 'Panduan komunitas',
      text: 'Saling dukung, cantumkan nama penciptanya, dan hargai karya orang lain.',
      redirect: { internal_link: 'false', link: 'https://majalahnada.example.com/panduan-komunitas' },
    },
  ].map(({ title, text, redirect }, index) =>
    createListing({
      id_ads: seedId('announcements', index),
      category: 'announcement',
      title,
      description: paragraphs(text, ...(redirect.link ? ['Tekan “Selengkapnya” buat info lengkapnya.'] : [])),
      image: mediaFile('banners', index, title),
      created_at: dateTimeInDays(-index * 3),
      additional_data: { redirect },
    }),
  );

export const seedAnnouncements = (): Seed => ({ listings: announcements() });
