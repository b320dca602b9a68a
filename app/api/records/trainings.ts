import type { Id } from './common';

/** A training that was given, as lists show it. */
export interface GivenTraining {
  id: Id;
  title: string;
  trainingDate: string;
  submitAddress?: string;
}

/** A training with all its data. */
export type GivenTrainingDetail = Partial<
  Record<
    | ('trainerName' | 'title' | 'type' | 'trainingDate' | 'beginTime' | 'endTime')
    | ('trainingObject' | 'peopleNum' | 'submitAddress' | 'IMG1' | 'IMG2' | 'IMG3'),
    string
  >
>;

/** Trainings that a dealer must give in a month. */
export interface TrainingTask {
  id: Id;
  title: string;
  type?: string;
  /** The number of trainings: required, reported, and accepted. */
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
  title: string;
  isAnonymous?: unknown;
  submitDept?: string;
  /** Only for questionnaires without an answer. */
  id?: Id;
  createdDate?: string;
  answerCount?: number;
  shouldAnswerCount?: number;
  /** Only for answered questionnaires. */
  relationId?: Id;
  answerAccount?: string;
  answerAccountType?: string;
  useTime?: string;
  source?: string;
  submitQuestionDate?: string;
}
