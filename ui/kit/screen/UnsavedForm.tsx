import { NavigationRouteContext } from '@react-navigation/native';
import { createContext, useContext, useEffect } from 'react';

import { protectScreen } from '@/core/services/navigationService';

/** Contains an entry for each form of the current screen that has unsaved input. */
export const UnsavedForms = createContext<Set<object>>(new Set());

/**
 * A form renders this component after its first change, to add itself to `UnsavedForms`. Comment fields render it while they
 * contain text. The app then doesn't close the screen by itself.
 */
export function UnsavedForm() {
  const forms = useContext(UnsavedForms);
  const routeKey = useContext(NavigationRouteContext)?.key;
  useEffect(() => {
    const entry = {};
    forms.add(entry);
    return () => {
      forms.delete(entry);
    };
  }, [forms]);
  useEffect(() => protectScreen(routeKey), [routeKey]);
  return null;
}
