/**
 * A list that only renders the rows near the visible area. On phones, this is React Native's `FlatList`. Browsers need a
 * separate implementation (`WindowedList.web.tsx`), because they scroll and render on the same thread.
 */
export { FlatList as WindowedList } from 'react-native';
