import { createContext, useContext, useEffect } from 'react';

/** The forms of a screen that have something in them. */
export const UnsavedForms = createContext<Set<object>>(new Set());

/** Stands in a form from the first change on. */
export function UnsavedForm() {
  const forms = useContext(UnsavedForms);
  useEffect(() => {
    const own = {};
    forms.add(own);
    return () => {
      forms.delete(own);
    };
  }, [forms]);
  return null;
}
