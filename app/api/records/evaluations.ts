import type { Id } from './common';

export interface EvaluationMedia {
  imgUrls?: string[];
  videoUrls?: string[];
}

/** A later addition to an evaluation. */
export interface FollowUp {
  remark?: string;
  remarkUrlEntity?: EvaluationMedia;
  createdDateStr?: string;
}

/** A dealer's evaluation of a product, or of an order's delivery. */
export interface EvaluationRecord extends FollowUp {
  id: Id;
  /** 1: a product; 2: the delivery of a whole order. */
  type: 1 | 2;
  orderNo: string;
  productId?: Id;
  /** 0 to 10; an empty text in a draft that isn't rated yet. */
  scoreProduct?: number | '';
  scorePrice?: number | '';
  scoreProfit?: number | '';
  /** 1 to 5. */
  scoreDelivery?: number | string;
  scorePackaging?: number | string;
  scoreService?: number | string;
  creator?: string;
  custAppendEvaluateDtoList?: FollowUp[];
  /** Only in requests: saves the evaluation as a draft. */
  draft?: boolean;
}

/** Counts and averages over all evaluations of one product. */
export interface EvaluationSummary {
  total: number;
  imgOrVideoNumber?: number;
  badNumber?: number;
  totalScore: number;
  countScoreProduct?: number;
  countScorePrice?: number;
  countScoreProfit?: number;
  /** "98%" */
  applauseRate: string;
}

export interface EvaluationProduct {
  orderNo: string;
  productId: Id;
  imageUrl: string;
  model: string;
  /** The product's selling points. */
  importInfo?: string;
}

/** The dealer's rating of a whole order, in stars from 1 to 5. */
export interface OrderJudgement {
  productLevel: number;
  serviceLevel: number;
  logisticsLevel: number;
  deliveryLevel: number;
  evaluationContent: string;
}

export interface JudgedOrder extends OrderJudgement {
  sapOrderCode: string;
  orderCode: string;
  orderDate?: string;
  evaluationDate?: string;
  items?: {
    defaultImg?: string;
    b2bName: string;
    z_color?: string;
    billPrice?: number;
    erpQty?: number;
    salesOrderId?: Id;
  }[];
}
