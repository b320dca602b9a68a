import { palette } from '../../core/palette';
export interface DrawerLook {
  label: string;
  /** Shows options in columns. Otherwise each is as wide as its name. */
  columns: boolean;
  chosen: { text: string; ground: string; line: string };
  arrows: [open: string, closed: string];
}

export const filterLook: DrawerLook = {
  label: palette.ink,
  columns: true,
  chosen: { text: '#22BBB3', ground: '#ECF8F8', line: '#22BBB3' },
  arrows: ['new_iconshaixuanUp', 'new_iconshaixuanDown'],
};

export const plainLook: DrawerLook = {
  label: '#666666',
  columns: false,
  chosen: { text: palette.accent, ground: '#E2EEEE', line: '#E2EEEE' },
  arrows: ['iconliebiaoshaixuanjiantouUp', 'iconliebiaoshaixuanjiantouDown'],
};
