import { render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';

import { notify } from '@/core/platform/reports';

import { IsolateErrors } from './IsolateErrors';

jest.mock('@/core/platform/reports', () => ({ notify: jest.fn(), leaveBreadcrumb: jest.fn() }));

const Card = ({ name }: { name: string }) => {
  if (name.startsWith('broken')) throw new Error('A card that fails while rendering');
  return <Text>{name}</Text>;
};

test('hides cards that throw while rendering, reports the error once, and shows the other cards', () => {
  jest.spyOn(console, 'error').mockReturnValue();
  render(
    <IsolateErrors>
      {['first', 'broken', 'broken too', 'last'].map((name) => (
        <Card key={name} name={name} />
      ))}
    </IsolateErrors>,
  );
  expect(screen.getAllByText(/./).map(({ props }) => (props as { children: string }).children)).toEqual(['first', 'last']);
  expect(notify).toHaveBeenCalledTimes(1);
});
