import type { ReactNode } from 'react';
import { blocks, type GoodsBlockProps } from './blocks';
import type { Design } from './load';

interface Props extends Pick<GoodsBlockProps, 'render' | 'showDesign'> {
  design: Design;
}

/** The blocks of a designed page; a kind that isn't known leaves its place empty. */
export const DesignBlocks = ({ design, ...host }: Props): ReactNode =>
  design.shown.map(({ block, goods = [] }, place) => {
    const Block = Object.hasOwn(blocks, block.component) ? blocks[block.component] : undefined;
    return (
      Block && (
        <Block
          key={`${place} ${block.component}`}
          block={block}
          settings={block.content?.data ?? {}}
          goods={goods}
          {...host}
        />
      )
    );
  });
