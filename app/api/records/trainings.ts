import type { Id } from './common';

export interface GivenTraining {
  id: Id;
  title: string;
  trainingDate: string;
  submitAddress?: string;
}

export interface TrainingTask {
  id: Id;
  title: string;
  type?: string;
  /** Trainings that it asks for, that were reported, and that counted. */
  totalField?: number;
  times?: number;
  effTimes?: number;
}

export interface TrainingOverview {
  finishRatio?: number;
  finishNum?: number;
  totalField?: number;
}

export interface Questionnaire {
  /** By the list in which it stands. */
  answered: boolean;
  title: string;
  isAnonymous?: unknown;
  submitDept?: string;
  /** While it waits for answers. */
  id?: Id;
  createdDate?: string;
  answerCount?: number;
  shouldAnswerCount?: number;
  /** Once it was answered. */
  relationId?: Id;
  answerAccount?: string;
  answerAccountType?: string;
  useTime?: string;
  source?: string;
  submitQuestionDate?: string;
}
