/*
 * Shows one task of a community: its name, whatever the caller puts below it, two progress figures
 * and a row of actions. The raw task goes through `progressOf` once, and each half of the result
 * feeds one `ProgressFigure`. The two exported functions open the matching lists, and they need
 * nothing but the task, so they also work without the panel.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import type { CommunityTask } from '../../../api/records/communities';
import {
  type Action,
  Actions,
  dayOf,
  palette,
  phrase,
  AtomicStyles as s,
  Text,
} from '../../../ComponentLibrary';
import { isOne } from '../../../core/CommonUtils';
import { NavigationService } from '../../../core/NavigationService';
import { ProgressFigure } from './ProgressFigure';
import { progressOf } from './progress';

export const openGuests = ({ taskName }: CommunityTask) =>
  NavigationService.navigate('UserList', { taskName });

/**
 * Unlike the guests' list, this one also gets the task's period, with both ends passed through
 * `dayOf`.
 */
export const openSales = ({ taskName, beginTime, endTime }: CommunityTask) =>
  NavigationService.navigate('Salesorder', {
    taskName,
    start: dayOf(beginTime),
    end: dayOf(endTime),
  });

interface Props {
  task: CommunityTask;
  /** The figures open lists of what was counted. */
  opensLists?: boolean;
  actions: Action<CommunityTask>[];
  children?: ReactNode;
}

/** The progress of one task, on the card of its community. */
export function TaskPanel({ task, opensLists, actions, children }: Props) {
  // Totals arrive as finished text. With 8 guests of the merchant and 4 of the guides, the total
  // is "12" if `haveGuide` is 1, otherwise "8".
  const { guests, sales } = progressOf(task);
  return (
    <View style={[s.mt(8), s.pa(10), s.radiusA(8), s.bgColor(palette.panel)]}>
      <View style={[s.udr, s.uac, s.ujb, { gap: 8 }]}>
        <Text style={[s.uf1, s.fSize(14), s.lh(20), s.fWeight('500'), s.color(palette.ink)]}>
          {task.taskName}
        </Text>
        {isOne(task.isSpecialTask) && (
          <Text style={[s.fSize(12), s.color('#D25F00')]}>商家创建</Text>
        )}
      </View>
      {children}
      <View style={[s.udr, { gap: 12 }]}>
        <ProgressFigure
          of={guests}
          suffix={phrase`/${guests.target}人`}
          caption={`获客进度(${guests.percent ?? 0}%)`}
          open={opensLists ? () => openGuests(task) : undefined}
        />
        <ProgressFigure
          of={sales}
          suffix={phrase`/${sales.target}万元`}
          caption={`销售进度(${sales.percent ?? 0}%)`}
          open={opensLists ? () => openSales(task) : undefined}
        />
      </View>
      <Actions of={actions} row={task} />
    </View>
  );
}
