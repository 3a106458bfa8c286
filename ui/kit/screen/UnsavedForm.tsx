import { NavigationRouteContext } from '@react-navigation/native';
import { useContext, useEffect } from 'react';

import { markUnsavedInput } from '@/core/services/changes/unsavedInput';

/**
 * Render this component while a form contains unsaved input, or a comment field contains text. The app then doesn't close the
 * screen by itself.
 */
export function UnsavedForm() {
  const routeKey = useContext(NavigationRouteContext)?.key;
  useEffect(() => markUnsavedInput(routeKey), [routeKey]);
  return null;
}
