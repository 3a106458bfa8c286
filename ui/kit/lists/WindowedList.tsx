/**
 * On phones, scrolling and rendering run on different threads. Browsers use the same thread for both, so
 * `WindowedList.web.tsx` contains a separate implementation for them.
 */
export { FlatList as WindowedList } from 'react-native';
