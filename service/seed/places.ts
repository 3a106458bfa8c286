/*
 * Holds the Indonesian cities by province, and a list of countries, with ids derived from
 * position. The nested table is flattened once, when the module loads, into full city records,
 * which can then be looked up by id or by name.
 */
import type { Id } from '@/core/util/read';

interface City {
  id_city: Id;
  city_name: string;
  id_province: Id;
  province_name: string;
  id_country: Id;
  country_name: string;
}

/**
 * The order of provinces and cities determines their ids, so new entries belong at the end of
 * their list.
 */
const PROVINCES: [string, string[]][] = [
  ['DKI Jakarta', ['Jakarta Pusat', 'Jakarta Selatan', 'Jakarta Barat', 'Jakarta Timur', 'Jakarta Utara']],
  ['Jawa Barat', ['Bandung', 'Bogor', 'Bekasi', 'Depok', 'Cirebon', 'Sukabumi', 'Tasikmalaya', 'Cimahi', 'Garut', 'Karawang']],
  ['Banten', ['Tangerang', 'Tangerang Selatan', 'Serang', 'Cilegon']],
  ['Jawa Tengah', ['Semarang', 'Surakarta', 'Magelang', 'Pekalongan', 'Salatiga', 'Purwokerto', 'Tegal', 'Kudus']],
  ['DI Yogyakarta', ['Yogyakarta', 'Sleman', 'Bantul']],
  ['Jawa Timur', ['Surabaya', 'Malang', 'Kediri', 'Madiun', 'Jember', 'Banyuwangi', 'Sidoarjo', 'Batu']],
  ['Bali', ['Denpasar', 'Ubud', 'Singaraja', 'Gianyar']],
  ['Sumatera Utara', ['Medan', 'Binjai', 'Pematangsiantar']],
  ['Sumatera Barat', ['Padang', 'Bukittinggi', 'Payakumbuh']],
  ['Riau', ['Pekanbaru', 'Dumai']],
  ['Kepulauan Riau', ['Batam', 'Tanjungpinang']],
  ['Sumatera Selatan', ['Palembang', 'Lubuklinggau']],
  ['Lampung', ['Bandar Lampung', 'Metro']],
  ['Aceh', ['Banda Aceh', 'Lhokseumawe']],
  ['Jambi', ['Jambi']],
  ['Kalimantan Barat', ['Pontianak', 'Singkawang']],
  ['Kalimantan Timur', ['Samarinda', 'Balikpapan', 'Bontang']],
  ['Kalimantan Selatan', ['Banjarmasin', 'Banjarbaru']],
  ['Sulawesi Selatan', ['Makassar', 'Parepare']],
  ['Sulawesi Utara', ['Manado', 'Bitung']],
  ['Nusa Tenggara Barat', ['Mataram', 'Bima']],
  ['Nusa Tenggara Timur', ['Kupang', 'Maumere']],
  ['Maluku', ['Ambon']],
  ['Papua', ['Jayapura']],
];

/**
 * Indonesia has to stay first, since every city refers to it with the fixed country id `1`.
 */
export const COUNTRIES = [
  'Indonesia',
  'Malaysia',
  'Singapura',
  'Brunei Darussalam',
  'Thailand',
  'Filipina',
  'Vietnam',
  'Australia',
  'Jepang',
  'Korea Selatan',
  'Belanda',
  'Jerman',
  'Inggris',
  'Amerika Serikat',
].map((country_name, index) => ({
  id_country: String(index + 1),
  country_name,
}));

/**
 * Each province has a block of 20 city ids. Bandung, the first city of the second province, gets 1
 * * 20 + 0 + 1 = 21. A province with more than 20 cities would run into the next block, and the
 * map below would keep only the later city of each shared id.
 */
export const CITIES: City[] = PROVINCES.flatMap(([province_name, cities], province) =>
  cities.map((city_name, index) => ({
    id_city: String(province * 20 + index + 1),
    city_name,
    id_province: String(province + 1),
    province_name,
    id_country: '1',
    country_name: 'Indonesia',
  })),
);

const citiesById = new Map(CITIES.map((city) => [city.id_city, city]));

export const cityOf = (id: Id): City | undefined => citiesById.get(id);
/**
 * Needs the exact name, and gives an empty id for an unknown or empty one.
 */
export const idOfCity = (name: string): Id => CITIES.find((city) => city.city_name === name)?.id_city ?? '';
