import { StyleSheet } from 'react-native';

/** For rows of long lists: the browser then lays out and paints a new row without looking at the others. */
const styles = StyleSheet.create({ apart: { overflow: 'hidden', ...{ contain: 'content' } } });
export const { apart } = styles;
