import { act, render } from '@testing-library/react-native';
import { Text } from 'react-native';
import { array, object, string } from 'yup';

import { Form } from './Form';
import type { FormProps, FormRenderProps } from './Form';

interface Values {
  name?: string;
  email?: string;
  media?: { instagram: string };
  genres?: readonly string[];
  needs?: readonly string[];
  seats?: number;
}

/** Draws a form and gives what its render function got last. */
function hold(properties: Omit<FormProps<Values>, 'children'> = {}) {
  let last: FormRenderProps<Values> | undefined;
  const element = (more: Omit<FormProps<Values>, 'children'>) => (
    <Form<Values> {...more}>
      {(form) => {
        last = form;
        return <Text>form</Text>;
      }}
    </Form>
  );
  const screen = render(element(properties));
  return {
    form: () => last as FormRenderProps<Values>,
    again: (next: Omit<FormProps<Values>, 'children'>) => screen.rerender(element(next)),
  };
}

/** The type check fails here when a field takes a value that doesn't fit it. */
void (({ onChange }: FormRenderProps<Values>) => {
  // @ts-expect-error A number stands there.
  onChange('seats')('two');
  // @ts-expect-error In a nested record too.
  onChange('media.instagram')(1);
  // @ts-expect-error One element is wanted, or `true` behind the list.
  onChange('genres', true)(['Rock']);
});

describe('Form', () => {
  it.each<[string, Values | undefined, (form: FormRenderProps<Values>) => void, Values]>([
    ['a field', undefined, ({ onChange }) => onChange('email')('a@b'), { email: 'a@b' }],
    ['a nested record', {}, ({ onChange }) => onChange('media.instagram')('abc'), { media: { instagram: 'abc' } }],
    ['a list, by appending', { genres: ['Jazz'] }, ({ onChange }) => onChange('genres', true)('Rock'), { genres: ['Jazz', 'Rock'] }],
    ['a whole list', { genres: ['Jazz'] }, ({ onChange }) => onChange('genres', true)([], true), { genres: [] }],
    ['one element', { needs: ['', ''] }, ({ onChange }) => onChange('needs', true, 1)('x'), { needs: ['', 'x'] }],
    [
      'two fields in one go',
      {},
      ({ onChange }) => {
        onChange('name')('Ana');
        onChange('seats')(2);
      },
      { name: 'Ana', seats: 2 },
    ],
  ])('changes %s', (_what, initialValue, change, expected) => {
    const { form } = hold({ initialValue });
    expect(form().isDirty).toBe(false);
    act(() => change(form()));
    expect(form().formData).toEqual(expected);
    expect(form().isDirty).toBe(true);
  });

  it('leaves the lists of the record that it began with alone', () => {
    const initialValue = { genres: ['Jazz'] };
    const { form } = hold({ initialValue });
    act(() => form().onChange('genres', true)('Rock'));
    expect(initialValue).toEqual({ genres: ['Jazz'] });
  });

  it('takes a record that arrives late, until the member changes something', () => {
    const { form, again } = hold({ initialValue: {} });
    again({ initialValue: { name: 'Ana' } });
    expect(form().formData).toEqual({ name: 'Ana' });
    act(() => form().onChange('name')('Ani'));
    again({ initialValue: { name: 'Budi' } });
    expect(form().formData).toEqual({ name: 'Ani' });
  });

  it('submits valid values only, and gives back what the handler gives', () => {
    const onSubmit = jest.fn(() => 'sent');
    const validation = object({ name: string().required('Judul wajib diisi'), genres: array().min(1, 'Minimal 1 value') });
    const errors: unknown[] = [];
    const { form } = hold({ validation, onSubmit, initialValue: { genres: [] }, onChangeInterceptor: ({ state }) => errors.push(state.errors) });
    expect([form().isValid, form().onSubmit()]).toEqual([false, undefined]);
    act(() => form().onChange('name')('Senja'));
    act(() => form().onChange('genres', true)('Jazz'));
    expect(errors).toEqual([{ genres: 'Minimal 1 value' }, {}]);
    expect([form().isValid, form().onSubmit()]).toEqual([true, 'sent']);
    expect(onSubmit).toHaveBeenCalledTimes(1);
  });

  it('submits what was there before a change made in the same tap', () => {
    const onSubmit = jest.fn();
    const { form } = hold({ onSubmit, initialValue: { name: 'Halo' } });
    act(() => {
      form().onChange('name')('');
      form().onSubmit();
    });
    expect(onSubmit).toHaveBeenCalledWith({ formData: { name: 'Halo' }, isDirty: false });
    expect(form().formData).toEqual({ name: '' });
  });
});
