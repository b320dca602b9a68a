import { MainApiClient as api, ask } from '../../api';
import type { Id } from '../../api/records/common';
import type { DesignRecord, DesignSummary } from '../../api/records/designs';
import { templatesFiltered } from './relations';
import type { DesignBlock } from './types';

/** A design, reduced to what the dealer may see. */
export interface Design {
  /** The blocks in their order, each with the products that the dealer may buy. */
  shown: NonNullable<ReturnType<typeof templatesFiltered>>[];
}

export const designList = async (): Promise<DesignSummary[]> =>
  (await ask(api.wechat_designComponent_getCurrCustDesignComponentnd_GET, {})) ?? [];

export const isHomeCarousel = ({ name }: DesignSummary) => !!name?.includes('首页轮播图');

export async function loadDesign(componentId: Id, list?: DesignSummary[]): Promise<Design> {
  const record: DesignRecord = await ask(api.wechat_designComponent_datand_GET, { componentId });
  const designs = list ?? (await designList());
  const blocks: DesignBlock[] = JSON.parse(record.data || 'null') ?? [];
  return { shown: blocks.flatMap(block => templatesFiltered(block, record, designs) ?? []) };
}
