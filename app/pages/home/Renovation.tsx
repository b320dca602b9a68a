import { RotationChart } from '../../ComponentLibrary';

/** The hall in the middle of the tab bar. */
export default () => <RotationChart />;
