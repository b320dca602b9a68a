import type { ReactNode } from 'react';
import { blocks, type GoodsBlockProps } from './blocks';
import type { Design } from './load';

interface Props extends Pick<GoodsBlockProps, 'render' | 'showDesign'> {
  design: Design;
}

/** The blocks of a design. Unknown kinds of blocks are left out. */
export const DesignBlocks = ({ design, ...blockProps }: Props): ReactNode =>
  design.shown.map(({ block, goods = [] }, index) => {
    const Block = Object.hasOwn(blocks, block.component) ? blocks[block.component] : undefined;
    return (
      Block && (
        <Block
          key={`${index} ${block.component}`}
          block={block}
          settings={block.content?.data ?? {}}
          goods={goods}
          {...blockProps}
        />
      )
    );
  });
