import { RotationChart } from '../../components';

/** The hall in the middle of the tab bar. */
export default () => <RotationChart />;
