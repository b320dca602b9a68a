import { MainButton, NavigationService, useReload } from '../../ComponentLibrary';

interface Props {
  label: string;
  /** Changes the title of the form to "新增销售机会". */
  type?: 'SalesOpportunityList';
}

export function NewUserButton({ label, type }: Props) {
  const refresh = useReload();
  return (
    <MainButton
      label={label}
      onPress={() => NavigationService.navigate('UserEntry', { type, refresh })}
    />
  );
}
