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
])(
  'with categories "%s" (other: %s), a tap on "%s" results in "%s" (other: %s)',
  (names, hasOther, tapped, after, hasOtherAfter) => {
    const listOf = (text: string) => text.split(',').filter(Boolean);
    expect(chooseCategory({ names: listOf(names), hasOther }, tapped)).toEqual({ names: listOf(after), hasOther: hasOtherAfter });
  },
);
