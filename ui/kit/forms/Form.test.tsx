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

/**
 * Renders a form and returns two functions. `form` returns the latest values and handlers that the form has passed to its
 * `children`. `rerender` renders the form again with other props.
 */
function renderForm(properties: Omit<FormProps<Values>, 'children'> = {}) {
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
    rerender: (next: Omit<FormProps<Values>, 'children'>) => screen.rerender(element(next)),
  };
}

/** Only for the type checker, which reports an error here if a field accepts a value of the wrong type. */
void (({ onChange }: FormRenderProps<Values>) => {
  // @ts-expect-error The field is a number.
  onChange('seats')('two');
  // @ts-expect-error The field in the nested record is a string.
  onChange('media.instagram')(1);
  // @ts-expect-error Without `true` as the second argument, only a single element is accepted.
  onChange('genres', true)(['Rock']);
});

describe('Form', () => {
  it.each<[string, Values | undefined, (form: FormRenderProps<Values>) => void, Values]>([
    ['a single field', undefined, ({ onChange }) => onChange('email')('a@b'), { email: 'a@b' }],
    ['a field in a nested record', {}, ({ onChange }) => onChange('media.instagram')('abc'), { media: { instagram: 'abc' } }],
    [
      'a list by adding an element',
      { genres: ['Jazz'] },
      ({ onChange }) => onChange('genres', true)('Rock'),
      { genres: ['Jazz', 'Rock'] },
    ],
    ['a whole list', { genres: ['Jazz'] }, ({ onChange }) => onChange('genres', true)([], true), { genres: [] }],
    ['one element of a list', { needs: ['', ''] }, ({ onChange }) => onChange('needs', true, 1)('x'), { needs: ['', 'x'] }],
    [
      'two fields at the same time',
      {},
      ({ onChange }) => {
        onChange('name')('Ana');
        onChange('seats')(2);
      },
      { name: 'Ana', seats: 2 },
    ],
  ])('changes %s', (_what, initialValue, change, expected) => {
    const { form } = renderForm({ initialValue });
    expect(form().isDirty).toBe(false);
    act(() => change(form()));
    expect(form().formData).toEqual(expected);
    expect(form().isDirty).toBe(true);
  });

  it('does not change the lists in `initialValue`', () => {
    const initialValue = { genres: ['Jazz'] };
    const { form } = renderForm({ initialValue });
    act(() => form().onChange('genres', true)('Rock'));
    expect(initialValue).toEqual({ genres: ['Jazz'] });
  });

  it('takes over a later `initialValue` until the member changes something', () => {
    const { form, rerender } = renderForm({ initialValue: {} });
    rerender({ initialValue: { name: 'Ana' } });
    expect(form().formData).toEqual({ name: 'Ana' });
    act(() => form().onChange('name')('Ani'));
    rerender({ initialValue: { name: 'Budi' } });
    expect(form().formData).toEqual({ name: 'Ani' });
  });

  it('only submits valid values, and returns the result of `onSubmit`', () => {
    const onSubmit = jest.fn(() => 'sent');
    const validation = object({ name: string().required('Judul wajib diisi'), genres: array().min(1, 'Minimal 1 value') });
    const errors: unknown[] = [];
    const { form } = renderForm({
      validation,
      onSubmit,
      initialValue: { genres: [] },
      onChangeInterceptor: ({ state }) => errors.push(state.errors),
    });
    expect([form().isValid, form().onSubmit()]).toEqual([false, undefined]);
    act(() => form().onChange('name')('Senja'));
    act(() => form().onChange('genres', true)('Jazz'));
    expect(errors).toEqual([{ genres: 'Minimal 1 value' }, {}]);
    expect([form().isValid, form().onSubmit()]).toEqual([true, 'sent']);
    expect(onSubmit).toHaveBeenCalledTimes(1);
  });

  it('submits the values from before a change in the same event', () => {
    const onSubmit = jest.fn();
    const { form } = renderForm({ onSubmit, initialValue: { name: 'Halo' } });
    act(() => {
      form().onChange('name')('');
      form().onSubmit();
    });
    expect(onSubmit).toHaveBeenCalledWith({ formData: { name: 'Halo' }, isDirty: false });
    expect(form().formData).toEqual({ name: '' });
  });
});
