/** Phones draw rows beside the scrolling; a browser has one thread for both, and so a list of its own. */
export { FlatList as WindowedList } from 'react-native';
