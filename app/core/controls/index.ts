export { ScrollView, TouchableHighlight, TouchableOpacity } from 'react-native';
export { accessibleName } from './accessibleName';
export { Button } from './Button';
export { IconSvg } from './IconSvg';
export { Image } from './Image';
export { Text } from './Text';
export { TextInput } from './TextInput';
