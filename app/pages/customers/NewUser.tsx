import { MainButton, NavigationService, useReload } from '../../ComponentLibrary';

interface Props {
  label: string;
  /** The page that opens is then called "新增销售机会". */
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
