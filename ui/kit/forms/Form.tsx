import { Component } from 'react';
import type { ReactNode } from 'react';
import type { ObjectSchema, ValidationError } from 'yup';

import { isEqualObject } from '@/core/util/isEqualObject';

import { UnsavedForm } from '../screen/UnsavedForm';

import { valueOf, withItem, withValue } from './formValues';

/** The name of a field. For a field in a nested record, a path such as "profileSocialMedia.instagram". */
type FormKey<T extends object> = {
  [K in keyof T & string]: NonNullable<T[K]> extends readonly unknown[] | string | number | boolean
    ? K
    : K | `${K}.${keyof NonNullable<T[K]> & string}`;
}[keyof T & string];

/** The type of the field with the name or path `K`. */
type FormValue<T, K extends string> = K extends keyof T
  ? T[K]
  : K extends `${infer Outer}.${infer Inner}`
    ? FormValue<NonNullable<T[Outer & keyof T]>, Inner>
    : never;

/** The change handler of a list field. Call it with one element to add or replace, or with a complete new list and `true`. */
export type FormListChange<List extends readonly unknown[]> = (
  ...change: [item: List[number], isWholeList?: false] | [list: List, isWholeList: true]
) => void;

/**
 * Returns the change handler of a field, for example `onChange('email')` or `onChange('profileSocialMedia.instagram')`. With
 * `isList`, the handler appends a value to the field's list. With an index, it replaces the element at that index.
 */
interface FormOnChange<T extends object> {
  <K extends FormKey<T>>(key: K): (value: FormValue<T, K>) => void;
  <K extends FormKey<T>>(key: K, isList: true, index?: number): FormListChange<Extract<FormValue<T, K>, readonly unknown[]>>;
}

/** The error messages by field name. Valid fields have none. */
type FormErrors = Readonly<Record<string, string | undefined>>;

export interface FormRenderProps<T extends object, Result = unknown> {
  formData: T;
  onChange: FormOnChange<T>;
  /** If all values are valid, calls the `onSubmit` prop and returns its result. Otherwise, returns `undefined`. */
  onSubmit: () => Result | undefined;
  isValid: boolean;
  isDirty: boolean;
  errors: FormErrors;
}

interface FormChanged<T extends object> {
  key: FormKey<T>;
  text: unknown;
  state: T & { errors: FormErrors };
  onChange: FormOnChange<T>;
}

export interface FormProps<T extends object, Result = unknown> {
  /** If this changes later, the form takes over the new values, unless the member has already changed something. */
  initialValue?: T;
  validation?: ObjectSchema<object>;
  onSubmit?: (submitted: { formData: T; isDirty: boolean }) => Result;
  /** Called after each change, with the new values and their error messages. It can't prevent the change. */
  onChangeInterceptor?: (changed: FormChanged<T>) => void;
  children: (form: FormRenderProps<T, Result>) => ReactNode;
}

interface FormState<T> {
  formData: T;
  isDirty: boolean;
}

/** Checks the name instead of using `instanceof`, so that the validation library isn't loaded when the app starts. */
const isValidationError = (error: unknown): error is ValidationError =>
  error instanceof Error && error.name === 'ValidationError';

/** Returns the error messages by field name. The object is empty if all values are valid. */
function errorsOf(validation: ObjectSchema<object> | undefined, values: object): FormErrors {
  try {
    validation?.validateSync(values, { abortEarly: false });
    return {};
  } catch (error) {
    if (!isValidationError(error)) throw error;
    const failures = error.inner.length ? error.inner : [error];
    return Object.fromEntries(failures.reverse().map(({ path, message }) => [path ?? '', message]));
  }
}

/** Keeps the values of a form in its state. The screen renders the fields in the function that it passes as `children`. */
export class Form<T extends object = Record<string, unknown>, Result = unknown> extends Component<
  FormProps<T, Result>,
  FormState<T>
> {
  state: FormState<T> = { formData: this._initialValue(), isDirty: false };

  componentDidUpdate({ initialValue: before }: FormProps<T, Result>): void {
    const { initialValue } = this.props;
    if (this.state.isDirty || initialValue === before || isEqualObject(initialValue ?? {}, before ?? {})) return;
    this.setState({ formData: this._initialValue() });
  }

  _initialValue(): T {
    return { ...(this.props.initialValue ?? ({} as T)) };
  }

  isDirtyState(): boolean {
    return this.state.isDirty;
  }

  change: FormOnChange<T> =
    (key: FormKey<T>, isList = false, index?: number) =>
    (value: unknown, isWholeList = false) => {
      this.setState(
        ({ formData }) => {
          const next = !isList
            ? value
            : isWholeList && Array.isArray(value)
              ? [...value]
              : withItem(valueOf(formData, key), value, index);
          return { formData: withValue(formData, key, next), isDirty: true };
        },
        () => {
          const { formData } = this.state;
          const errors = errorsOf(this.props.validation, formData);
          this.props.onChangeInterceptor?.({ key, text: value, state: { ...formData, errors }, onChange: this.change });
        },
      );
    };

  submit = (): Result | undefined => {
    const { formData, isDirty } = this.state;
    if (Object.keys(errorsOf(this.props.validation, formData)).length) return undefined;
    return this.props.onSubmit?.({ formData: { ...formData }, isDirty });
  };

  render(): ReactNode {
    const { formData, isDirty } = this.state;
    const errors = errorsOf(this.props.validation, formData);
    return (
      <>
        {isDirty && <UnsavedForm />}
        {this.props.children({
          formData,
          isDirty,
          errors,
          isValid: Object.keys(errors).length === 0,
          onChange: this.change,
          onSubmit: this.submit,
        })}
      </>
    );
  }
}
