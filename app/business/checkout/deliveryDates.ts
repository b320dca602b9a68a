import dayjs from 'dayjs';

export interface DeliveryDateOption {
  /** "2024-05-01" */
  key: string;
  /** "05月01日" */
  value: string;
  /** "周三" */
  week: string;
}

export const deliveryTime = '09:00-20:30';

const dayCount = 30;

/** The earliest day and the days after it; empty while the earliest day isn't known. */
export function deliveryDates(earliest = ''): DeliveryDateOption[] {
  if (!earliest) return [];
  return Array.from({ length: dayCount }, (_, offset) => {
    const day = dayjs(earliest).add(offset, 'day');
    return {
      key: day.format('YYYY-MM-DD'),
      value: day.format('MM月DD日'),
      week: `周${'日一二三四五六'[day.day()]}`,
    };
  });
}
