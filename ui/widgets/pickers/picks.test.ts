import { titleCase } from '@/core/util/titleCase';

import { isOffered, isSelected, recentOf, settlePick, suggestionOf } from './picks';

const bandung = { city_name: 'Bandung', id_city: '7' };
const cities = { suggestionPathResult: 'city_name', suggestionPathValue: 'id_city' };

test.each([
  [{}, 'Bandung', 'Bandung'],
  [{ refreshOnSelect: true }, 'Bandung', ''],
  [{ selected: 'Bandung' }, '', ''],
  [{ selected: ['Bandung'] }, 'Bandung', 'Bandung'],
  [{ asObject: true }, bandung, 'Bandung'],
  [{ asObject: true, refreshOnSelect: true }, bandung, 'ban'],
  [{ asObject: true, clearsKeyword: true }, bandung, ''],
  [{ asObject: true, selected: 'Bandung' }, {}, ''],
])('after a choice with %j, the value is %j and the search text is "%s"', (rules, value, keyword) => {
  expect(settlePick(bandung, 'Bandung', 'ban', rules)).toEqual({ value, keyword });
});

test('a suggestion keeps all its fields, unless its text is reformatted', () => {
  const sent = { city_name: 'KOTA JAKARTA-PUSAT', id_city: 3, id_province: 1 };
  expect(suggestionOf(sent, cities)).toBe(sent);
  expect(suggestionOf(sent, { ...cities, reformatFromApi: titleCase })).toEqual({ city_name: 'Kota Jakarta Pusat', id_city: 3 });
  expect(recentOf({ value: 'Bandung', id_city: 7, at: 1 }, cities)).toEqual({ city_name: 'Bandung', id_city: 7 });
});

test('finds the typed text among the suggestions, regardless of case and surrounding spaces', () => {
  expect(isOffered('bandung', [bandung], 'city_name')).toBe(true);
  expect(isOffered('Bandung ', [bandung], 'city_name')).toBe(true);
  expect(isOffered('bandun', [bandung], 'city_name')).toBe(false);
  expect(isOffered('7', [{ city_name: 7 }], 'city_name')).toBe(false);
});

test('marks the suggestions that the caller has selected, one or several', () => {
  expect([
    isSelected('Jazz', { selected: 'Jazz' }),
    isSelected('Jazz', { selected: ['Pop', 'Jazz'] }),
    isSelected('', {}),
  ]).toEqual([true, true, false]);
});
