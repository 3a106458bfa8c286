import { createContext, useContext, useEffect } from 'react';

/** Contains an entry for each form of the current screen that has unsaved input. */
export const UnsavedForms = createContext<Set<object>>(new Set());

/** A form renders this component after its first change, to add itself to `UnsavedForms`. */
export function UnsavedForm() {
  const forms = useContext(UnsavedForms);
  useEffect(() => {
    const entry = {};
    forms.add(entry);
    return () => {
      forms.delete(entry);
    };
  }, [forms]);
  return null;
}
