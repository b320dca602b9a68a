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

/** Trainings that a dealer is to give in a month. */
export interface TrainingTask {
  id: Id;
  title: string;
  type?: string;
  /** Trainings that it asks for, that were reported, and that counted. */
  totalField?: number;
  times?: number;
  effTimes?: number;
}

/** How many of a month's trainings were given. */
export interface TrainingOverview {
  finishRatio?: number;
  finishNum?: number;
  totalField?: number;
}

/** A questionnaire of the maker for its dealers. */
export interface Questionnaire {
  title: string;
  isAnonymous?: unknown;
  submitDept?: string;
  /** Only before it is answered. */
  id?: Id;
  createdDate?: string;
  answerCount?: number;
  shouldAnswerCount?: number;
  /** Only after it is answered. */
  relationId?: Id;
  answerAccount?: string;
  answerAccountType?: string;
  useTime?: string;
  source?: string;
  submitQuestionDate?: string;
}
