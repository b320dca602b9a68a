export { GotItMask } from './GotItMask';
export { Mask } from './Mask';
export { MaskMultiSelect } from './MaskMultiSelect';
export { MaskSelect } from './MaskSelect';
export { MessageMask } from './MessageMask';
export { MultiSelectText } from './MultiSelectText';
export { RenderHtml } from './RenderHtml';
