/** The parts that screens share, by name. Whatever stands here is loaded when the app starts. */
export { Avatar } from './Avatar';
export { Button } from './Button';
export { Empty } from './Empty';
export { EmptyV3 } from './EmptyV3';
export { Icon } from './Icon';
export { Image } from './Image';
export { LinearGradient } from './LinearGradient';
export { Text } from './Text';
