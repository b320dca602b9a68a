import type { ComponentType } from 'react';
import { Cards } from './cards';
import { Charts } from './charts';
import { Dates } from './dates';
import { Display } from './display';
import { Filters } from './filters';
import { Draft, Forms } from './forms';
import { Frames } from './frames';
import { Icons } from './icons';
import { Inputs } from './inputs';
import { Lists } from './lists';
import { Orders } from './orders';
import { Phone, Scanner, Signing } from './phone';
import { Places } from './places';
import { Popups } from './popups';
import { Quantities } from './quantities';
import { Records } from './records';
import { Tables } from './tables';
import { Uploads } from './uploads';

/** Each sheet shows one family of controls. */
export const sheets: Record<string, ComponentType> = {
  display: Display,
  frames: Frames,
  icons: Icons,
  popups: Popups,
  lists: Lists,
  filters: Filters,
  dates: Dates,
  quantities: Quantities,
  records: Records,
  tables: Tables,
  inputs: Inputs,
  forms: Forms,
  draft: Draft,
  charts: Charts,
  cards: Cards,
  orders: Orders,
  places: Places,
  uploads: Uploads,
  phone: Phone,
  scanner: Scanner,
  signing: Signing,
};
