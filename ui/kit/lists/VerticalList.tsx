/**
 * A vertical list with one column. On phones, this is React Native's `FlatList`. Browsers need a separate implementation
 * (`VerticalList.web.tsx`), because they scroll and render on the same thread.
 */
export { FlatList as VerticalList } from 'react-native';
