import { MainButton, NavigationService, useReload } from '../../ComponentLibrary';

interface Props {
  label: string;
  /** The list that it stands below: it hears of whoever is written down, and of nothing else. */
  type?: 'SalesOpportunityList';
}

/** Writes somebody down who may buy. */
export function NewUser({ label, type }: Props) {
  const refresh = useReload();
  return (
    <MainButton
      label={label}
      onPress={() => NavigationService.navigate('UserEntry', { type, refresh })}
    />
  );
}
