import { MainButton, NavigationService } from '../../ComponentLibrary';

interface Props {
  label: string;
  /** Changes the title of the form to "新增销售机会". */
  type?: 'SalesOpportunityList';
}

export const NewUserButton = ({ label, type }: Props) => (
  <MainButton label={label} onPress={() => NavigationService.navigate('UserEntry', { type })} />
);
