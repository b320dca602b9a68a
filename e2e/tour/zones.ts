import type { Line } from '../tour.journey';

export default [['SelectEngineeringProject', { orgId: 502, matklId: 204 }, 'fx']] satisfies Line[];
