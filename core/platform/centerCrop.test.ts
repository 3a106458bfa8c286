import { centerCrop } from './centerCrop';

it.each([
  ['a wide picture loses its sides', { width: 1000, height: 500 }, { width: 1, height: 1 }, [250, 0, 500, 500]],
  ['a tall picture loses its top and bottom', { width: 500, height: 1000 }, { width: 1, height: 1 }, [0, 250, 500, 500]],
  [
    'a picture with the right aspect ratio loses nothing',
    { width: 720, height: 280 },
    { width: 18, height: 7 },
    [0, 0, 720, 280],
  ],
  [
    'the cropped area stays inside the picture when it is rounded',
    { width: 101, height: 33 },
    { width: 32, height: 13 },
    [10, 0, 81, 33],
  ],
])('%s', (_, size, target, [originX, originY, width, height]) => {
  expect(centerCrop(size, target)).toEqual({ originX, originY, width, height });
});
