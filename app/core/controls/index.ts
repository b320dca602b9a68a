export { ScrollView, TouchableHighlight, TouchableOpacity } from 'react-native';
export { Button } from './Button';
export { IconSvg } from './IconSvg';
export { Image } from './Image';
export { named } from './named';
export { Text } from './Text';
export { TextInput } from './TextInput';
