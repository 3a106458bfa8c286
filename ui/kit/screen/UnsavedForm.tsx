import { NavigationRouteContext } from '@react-navigation/native';
import { createContext, useContext, useEffect } from 'react';

import { protectScreen } from '@/core/services/protectedScreens';

/** Contains an entry for each form of the current screen that has unsaved input. */
export const UnsavedForms = createContext<Set<object>>(new Set());

/** While this component is rendered, the app doesn't close the screen by itself. */
export function ProtectedScreen() {
  const routeKey = useContext(NavigationRouteContext)?.key;
  useEffect(() => protectScreen(routeKey), [routeKey]);
  return null;
}

/**
 * A form renders this component after its first change, to add itself to `UnsavedForms`. Comment fields render it while they
 * contain text. Like `ProtectedScreen`, it also prevents the app from closing the screen by itself.
 */
export function UnsavedForm() {
  const forms = useContext(UnsavedForms);
  useEffect(() => {
    const entry = {};
    forms.add(entry);
    return () => {
      forms.delete(entry);
    };
  }, [forms]);
  return <ProtectedScreen />;
}
