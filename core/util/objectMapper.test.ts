import { objectMapper } from './objectMapper';

interface Project {
  id: string;
  day_left?: number;
  additional_data: { location?: { name: string }; profession?: readonly { name: string; notes?: string }[] };
}

const table = {
  id: 'id',
  city: 'additional_data.location.name',
  days: ({ day_left: days }: Project) => String(days ?? ''),
  professions: ['additional_data.profession', { name: 'name' }],
} as const;

test('a record is converted to the field names of the table', () => {
  const project: Project = {
    id: '2101',
    day_left: 3,
    additional_data: { location: { name: 'Bandung' }, profession: [{ name: 'Gitaris', notes: 'Blues' }] },
  };
  const mapped = objectMapper(project, table);
  // This line only compiles if `objectMapper` has found the type of `additional_data.location.name` in `Project`.
  const city: string | undefined = mapped.city;
  expect(mapped).toEqual({ id: '2101', city: 'Bandung', days: '3', professions: [{ name: 'Gitaris' }] });
  expect(city).toBe('Bandung');
});

test('missing fields become undefined, and missing lists become empty lists', () => {
  const mapped = objectMapper<Project, typeof table>({ id: '1', additional_data: {} }, table);
  expect(mapped).toEqual({ id: '1', city: undefined, days: '', professions: [] });
});
