import type { Id } from './common';

/** A training that was given, as lists show it. */
export interface GivenTraining {
  id: Id;
  title: string;
  trainingDate: string;
  submitAddress?: string;
}

/** All that is known of one. */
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

/** What the maker would like to know of its dealers. */
export interface Questionnaire {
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
