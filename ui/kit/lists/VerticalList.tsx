/**
 * A vertical list with one column. On phones, this is React Native's `FlatList`. Browsers need a separate implementation
 * (`VerticalList.web.tsx`), because React renders there on the same thread that calculates the layout and handles input events.
 */
export { FlatList as VerticalList } from 'react-native';
