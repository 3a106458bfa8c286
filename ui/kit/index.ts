/** The parts that screens share, by name. Whatever stands here is loaded when the app starts. */
export { Avatar } from './Avatar';
export { Button } from './Button';
export { Card } from './Card';
export { Checkbox } from './Checkbox';
export { CreateAddButton } from './CreateAddButton';
export { Empty } from './Empty';
export { EmptyV3 } from './EmptyV3';
export { Header } from './Header';
export { HeaderNormal } from './HeaderNormal';
export { Icon } from './Icon';
export { Image } from './Image';
export { LinearGradient } from './LinearGradient';
export { ListItem } from './ListItem';
export { ReadMore } from './ReadMore';
export { Text } from './Text';
