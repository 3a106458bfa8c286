import { chooseCategory } from './chooseCategory';

test.each([
  ['A', false, 'B', 'A,B', false],
  ['A,B', false, 'C', 'A,C', false],
  ['A,B', false, 'A', 'B', false],
  ['A,B', false, null, 'A', true],
  ['A', true, 'B', 'B', true],
  ['A', true, 'A', '', true],
  ['A', true, null, 'A', false],
  ['', true, 'B', 'B', true],
])('%s (other: %s) and a tap on %s: %s (other: %s)', (names, hasOther, tapped, after, hasOtherAfter) => {
  const listOf = (text: string) => text.split(',').filter(Boolean);
  expect(chooseCategory({ names: listOf(names), hasOther }, tapped)).toEqual({ names: listOf(after), hasOther: hasOtherAfter });
});
